/** Room for what is too large for `storage`: whole files and databases, by their names. */
const inMemory = new Map<string, unknown>()

export const shelf = {
  async get<T>(name: string): Promise<T | undefined> {
    return noDatabase() ? (inMemory.get(name) as T) : ask<T>('readonly', (store) => store.get(name))
  },
  async put(name: string, value: unknown): Promise<void> {
    if (noDatabase()) inMemory.set(name, value)
    else await ask('readwrite', (store) => store.put(value, name))
  },
  async remove(name: string): Promise<void> {
    if (noDatabase()) inMemory.delete(name)
    else await ask('readwrite', (store) => store.delete(name))
  },
  async names(): Promise<string[]> {
    // The cast holds because `put` takes only texts as names. IndexedDB lists them sorted, the map
    // in the order they were first put.
    return noDatabase() ? [...inMemory.keys()] : ((await ask('readonly', (store) => store.getAllKeys())) as string[])
  },
}

/** As in tests. */
const noDatabase = () => typeof indexedDB === 'undefined'

/**
 * Opens a connection for this one request and closes it afterwards, also when `request` throws.
 */
async function ask<T>(mode: IDBTransactionMode, request: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const opening = indexedDB.open('shelf')
  // Has to be set before the first `await`, or the event could pass unheard and the store would be
  // missing. It fires only for a new database.
  opening.onupgradeneeded = () => opening.result.createObjectStore('shelf')
  const database = await settled(opening)
  try {
    // `await` makes `finally` wait until the request has settled.
    return await settled(request(database.transaction('shelf', mode).objectStore('shelf')))
  } finally {
    database.close()
  }
}

const settled = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
