type Field = string | number | undefined | null

/** A form with files as it travels. What is missing is left out. */
export function formOf(
  fields: Record<string, Field>,
  files: Record<string, File | undefined> = {},
): FormData {
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => value != null && form.append(name, String(value)))
  Object.entries(files).forEach(([name, file]) => file && form.append(name, file, file.name))
  return form
}
