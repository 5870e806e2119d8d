import type { Database, SqlValue } from 'sql.js'
import wasm from 'sql.js/dist/sql-wasm-browser.wasm?url'
import { report } from '@/runtime/report'
import { shelf } from './shelf'

/**
 * A database on the phone, for what `storage` is too small for. Values go into statements as parameters:
 * `changeData('insert into notes values (?, ?)', [id, text])`.
 */
export class LocalDatabase {
  private saving: ReturnType<typeof setTimeout> | undefined

  private constructor(
    private readonly name: string,
    private readonly database: Database,
  ) {}

  /** The database that was kept under this name, or a new one. */
  static async open(name: string): Promise<LocalDatabase> {
    const [{ default: load }, kept] = await Promise.all([import('sql.js'), shelf.get<Uint8Array>(name)])
    const { Database } = await load({ locateFile: () => wasm })
    return new LocalDatabase(name, new Database(kept))
  }

  changeData(statement: string, values: SqlValue[] = []): void {
    this.database.run(statement, values)
    this.saving ??= setTimeout(() => void this.save().catch(report), 200)
  }

  selectDataBase<T = Record<string, SqlValue>>(query: string, values: SqlValue[] = []): T[] {
    const statement = this.database.prepare(query, values)
    const rows: T[] = []
    while (statement.step()) rows.push(statement.getAsObject() as T)
    statement.free()
    return rows
  }

  /** Keeps all changes that `run` makes, or none of them when it throws. */
  transaction(run: () => void): void {
    this.database.run('begin')
    try {
      run()
      this.database.run('commit')
    } catch (error) {
      this.database.run('rollback')
      throw error
    }
  }

  async close(): Promise<void> {
    if (this.saving) await this.save()
    this.database.close()
  }

  private save(): Promise<void> {
    clearTimeout(this.saving)
    this.saving = undefined
    return shelf.put(this.name, this.database.export())
  }
}
