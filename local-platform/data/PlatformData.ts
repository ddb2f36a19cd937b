import { createHash, randomBytes } from 'node:crypto';
import { globSync, mkdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { Collection } from './Collection.ts';
import type {
  Account,
  Application,
  Comment,
  Entity,
  FavoriteGroup,
  FileValue,
  Folder,
  HistoryEntry,
  Invitation,
  Notification,
  PasswordReset,
  PasswordSkips,
  RecordData,
  Report,
  Session,
  SignIn,
  Signup,
  SingleSignOn,
  Solution,
  StoredFile,
  Tag,
  Task,
  Template,
  TemplateCategory,
  User,
  Visit,
  Widget,
  WorkSettings,
} from './types.ts';

interface Setting extends Entity {
  value: string;
}

const sources = path.join(import.meta.dirname, '..');

/**
 * A hash of the files that define and seed the data. If it has changed, stored data is replaced by a fresh seed. There
 * are none in a bundled benchmark, which stores nothing.
 */
const DATA_VERSION = hashFiles(
  globSync(['data/types.ts', 'seed/**/*.*'], { cwd: sources }).map((file) => path.join(sources, file)),
);

function hashFiles(files: readonly string[]) {
  const hash = createHash('sha256');
  // Sorted, because the order of directory entries depends on the system.
  for (const file of files.toSorted()) hash.update(readFileSync(file));
  return hash.digest('hex');
}

/** All data of the platform, shared by the REST API and the live updates. */
export class PlatformData {
  readonly database: DatabaseSync;
  readonly settings: Collection<Setting>;
  readonly users: Collection<User>;
  readonly sessions: Collection<Session>;
  readonly signIns: Collection<SignIn>;
  readonly accounts: Collection<Account>;
  readonly solutions: Collection<Solution>;
  readonly applications: Collection<Application>;
  readonly records: Collection<RecordData>;
  readonly reports: Collection<Report>;
  readonly folders: Collection<Folder>;
  readonly widgets: Collection<Widget>;
  readonly tags: Collection<Tag>;
  readonly comments: Collection<Comment>;
  readonly history: Collection<HistoryEntry>;
  readonly notifications: Collection<Notification>;
  readonly favorites: Collection<FavoriteGroup>;
  readonly visits: Collection<Visit>;
  readonly tasks: Collection<Task>;
  readonly workSettings: Collection<WorkSettings>;
  readonly files: Collection<StoredFile>;
  readonly fileValues: Collection<FileValue>;
  readonly templates: Collection<Template>;
  readonly templateCategories: Collection<TemplateCategory>;
  readonly templateGroups: Collection<Entity & { name: string }>;
  readonly signups: Collection<Signup>;
  readonly invitations: Collection<Invitation>;
  readonly passwordResets: Collection<PasswordReset>;
  readonly passwordSkips: Collection<PasswordSkips>;
  readonly singleSignOns: Collection<SingleSignOn>;

  /** Without a file the data is kept in memory. */
  constructor(file = ':memory:') {
    if (file !== ':memory:') mkdirSync(path.dirname(path.resolve(file)), { recursive: true });
    const database = new DatabaseSync(file);
    this.database = database;
    database.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL');
    this.settings = new Collection(database, 'settings');
    if (this.settings.items.size > 0 && this.settings.get('version')?.value !== DATA_VERSION) this.#discard();
    this.users = new Collection(database, 'users');
    this.sessions = new Collection(database, 'sessions');
    this.signIns = new Collection(database, 'sign_ins');
    this.accounts = new Collection(database, 'accounts');
    this.solutions = new Collection(database, 'solutions', (item) => item.account);
    this.applications = new Collection(database, 'applications', (item) => item.solution);
    this.records = new Collection(database, 'records', (item) => item.application_id);
    this.reports = new Collection(database, 'reports', (item) => item.application);
    this.folders = new Collection(database, 'folders', (item) => item.application);
    this.widgets = new Collection(database, 'widgets', (item) => item.report);
    this.tags = new Collection(database, 'tags', (item) => item.solution);
    this.comments = new Collection(database, 'comments', (item) => item.record);
    this.history = new Collection(database, 'history', (item) => item.target_id);
    this.notifications = new Collection(database, 'notifications', (item) => item.member);
    this.favorites = new Collection(database, 'favorites', (item) => item.user);
    this.visits = new Collection(database, 'visits', (item) => item.member);
    this.tasks = new Collection(database, 'tasks', (item) => item.assigned_to);
    this.workSettings = new Collection(database, 'work_settings', (item) => item.member);
    this.files = new Collection(database, 'files');
    this.fileValues = new Collection(database, 'file_values');
    this.templates = new Collection(database, 'templates');
    this.templateCategories = new Collection(database, 'template_categories');
    this.templateGroups = new Collection(database, 'template_groups');
    this.signups = new Collection(database, 'signups');
    this.invitations = new Collection(database, 'invitations');
    this.passwordResets = new Collection(database, 'password_resets');
    this.passwordSkips = new Collection(database, 'password_skips');
    this.singleSignOns = new Collection(database, 'single_sign_ons');
  }

  get isEmpty() {
    return this.users.items.size === 0;
  }

  /** The secret that signs the tokens; stored with the data, so that sessions survive a restart. */
  get tokenSecret() {
    const held = this.settings.get('token-secret');
    if (held) return held.value;
    this.settings.put({ id: 'version', value: DATA_VERSION });
    return this.settings.put({ id: 'token-secret', value: randomBytes(32).toString('hex') }).value;
  }

  /** Runs all changes of the action in a single transaction, which is much faster for many items. */
  transaction<Result>(action: () => Result) {
    this.database.exec('BEGIN');
    try {
      const result = action();
      this.database.exec('COMMIT');
      return result;
    } catch (error) {
      this.database.exec('ROLLBACK');
      throw error;
    }
  }

  /** Deletes everything except the secret that signs the tokens. */
  empty() {
    this.transaction(() => {
      for (const collection of Object.values(this)) {
        if (collection instanceof Collection && collection !== this.settings) collection.clear();
      }
    });
  }

  close() {
    this.database.close();
  }

  #discard() {
    const tables = this.database.prepare("SELECT name FROM sqlite_master WHERE type = 'table'").all();
    for (const { name } of tables) this.database.exec(`DELETE FROM "${name as string}"`);
    this.settings.items.clear();
  }
}
