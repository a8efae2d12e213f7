/*
 * Finds a questionnaire by its id, compared as text so that 6103 matches as a number or a string;
 * an unknown id gives undefined.
 */
import { generalBasics, steppedBasics } from './basics.ts'
import { diseases, needs } from './needs.ts'
import { cognition, dailyLife, senses } from './scored.ts'

const templates = [generalBasics, steppedBasics, dailyLife, cognition, senses, ...needs, diseases]

export const templateOf = (templateId: unknown) =>
  templates.find(({ id }) => String(id) === String(templateId))
