export interface Operation {
  method: string
  /** The data travel as JSON; else as a form, or as the query of a GET. */
  json: boolean
  /** It changes something, and isn't just a question. */
  writes: boolean
  path: string
}

/** Reads an operation as the tables write it: "POST json /second/estate/saveEstate". A GET "writes" and a POST "reads" only where they say so. */
export function readOperation(text: string): Operation {
  const [method = '', ...rest] = text.split(' ')
  const writes = method === 'GET' ? rest.includes('writes') : !rest.includes('reads')
  return { method, json: rest.includes('json'), writes, path: rest.at(-1) ?? '' }
}
