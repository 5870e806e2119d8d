type Fields = Record<string, unknown>

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * A server may answer `null` for a record of which nothing is known, in the midst of a list. Such a list comes without it, or
 * one of them would take the whole screen down. Lists of anything but records keep their places.
 */
export function withoutHoles<T>(value: T): T {
  if (Array.isArray(value)) {
    const rows = value.every((one) => one === null || isRecord(one)) ? value.filter(isRecord) : value
    return rows.map(withoutHoles) as T
  }
  if (!isRecord(value)) return value
  const fields = value as Fields
  for (const name in fields) if (typeof fields[name] === 'object') fields[name] = withoutHoles(fields[name])
  return value
}
