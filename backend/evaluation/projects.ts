/** Evaluation projects, and the districts whose people they are for. */
export const projects = [
  { id: '6001', projectName: '静安区失能评估（第三批）', zoneId: '310106', warns: '310105' },
  { id: '6002', projectName: '长宁区长护险复评', zoneId: '310105', warns: '310106' },
]

export const projectOf = (projectId: unknown) => projects.find(({ id }) => id === String(projectId))
