export interface Operation {
  method: string
  /** The data travel as JSON; else as a form, or as the query of a GET. */
  json: boolean
  path: string
}

/** Reads an operation as the tables write it: "POST json /second/estate/saveEstate". */
export function readOperation(text: string): Operation {
  const [method = '', ...rest] = text.split(' ')
  return { method, json: rest[0] === 'json', path: rest.at(-1) ?? '' }
}
