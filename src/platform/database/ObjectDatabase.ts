import { ErrorReportingService } from '../ErrorReportingService';
import type { DocumentFile } from './documentFile';

export type Tables = Readonly<Record<string, readonly object[]>>;

export interface Migration {
  toVersion: number;
  migrate(tables: Tables): Tables;
}

interface Content {
  version: number;
  tables: Tables;
}

/**
 * Tables of plain objects, saved as one JSON document. That suits the few rows it holds, and makes each write
 * atomic.
 */
export class ObjectDatabase {
  private readonly file: DocumentFile;
  private readonly migrations: readonly Migration[];
  private readonly version: number;
  private lastWrite: Promise<unknown> = Promise.resolve();

  /** Migrations in ascending order; the last one is the version of the database. */
  constructor(file: DocumentFile, migrations: readonly Migration[]) {
    this.file = file;
    this.migrations = migrations;
    this.version = migrations.at(-1)?.toVersion ?? 1;
  }

  async rows<Row extends object>(table: string): Promise<readonly Row[]> {
    return ((await this.tables())[table] ?? []) as readonly Row[];
  }

  /** Writes are queued: each starts from what the previous one has saved. */
  write(change: (tables: Tables) => Tables): Promise<void> {
    const write = this.lastWrite.then(async () => {
      const content: Content = { version: this.version, tables: change(await this.tables()) };
      await this.file.write(JSON.stringify(content));
    });
    this.lastWrite = write.catch(() => {}); // A failed write rejects for its caller, but must not block the next one.
    return write;
  }

  /** Clears every table. */
  unsafeResetDatabase(): Promise<void> {
    return this.write(() => ({}));
  }

  private async tables(): Promise<Tables> {
    try {
      const text = await this.file.read();
      if (!text) return {};
      const { version, tables } = JSON.parse(text) as Content;
      return this.migrations
        .filter(({ toVersion }) => toVersion > version)
        .reduce((migrated, { migrate }) => migrate(migrated), tables);
    } catch {
      // Everything stored here is also on the server, and the next write replaces the file. The error itself may quote
      // the member's data.
      void ErrorReportingService.captureException(new Error('The database on the device cannot be read'));
      return {};
    }
  }
}
