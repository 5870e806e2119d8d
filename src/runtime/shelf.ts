/** Room for what is too large for `storage`: whole files and databases, by their names. */
const inMemory = new Map<string, unknown>()

/**
 * Each call opens its own connection, and `run` alone decides between IndexedDB and the map.
 */
export const shelf = {
  get: <T>(name: string): Promise<T | undefined> => run('readonly', (store) => store.get(name)) ?? Promise.resolve(inMemory.get(name) as T | undefined),
  async put(name: string, value: unknown): Promise<void> {
    // `??` reaches the map only when `run` gives undefined. A failed write is a promise that
    // rejects, so the caller gets the error and nothing lands in memory.
    await (run('readwrite', (store) => store.put(value, name)) ?? inMemory.set(name, value))
  },
  async remove(name: string): Promise<void> {
    await (run('readwrite', (store) => store.delete(name)) ?? inMemory.delete(name))
  },
}

/** Undefined where there is no IndexedDB, as in tests. */
function run<T>(mode: IDBTransactionMode, ask: (store: IDBObjectStore) => IDBRequest): Promise<T> | undefined {
  if (typeof indexedDB === 'undefined') return undefined
  return settled(open()).then((database) => settled<T>(ask(database.transaction('shelf', mode).objectStore('shelf'))).finally(() => database.close()))
}

function open(): IDBOpenDBRequest {
  const request = indexedDB.open('shelf')
  // Fires only while the database is new. The store has no key path, which is why `put` passes the
  // name as a separate key.
  request.onupgradeneeded = () => request.result.createObjectStore('shelf')
  return request
}

const settled = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
