/*
 * Opens the database and keeps the platform's collections on that one connection. Reads are
 * answered by the collections from memory, while changes pass through them to the database.
 * `transaction` joins changes, also those of several collections, and then tells each collection
 * whether they were kept, so that memory follows the database back after a failure. Callbacks
 * given to `whenStored` wait for the same moment.
 */
import { randomBytes } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { Collection } from './Collection.ts';
import { openDatabase } from './openDatabase.ts';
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

/**
 * A single named value; the name is the `id`, such as `token-secret`.
 */
interface Setting extends Entity {
  value: string;
}

/** All data of the platform, shared by the REST API and the live updates. */
export class PlatformData {
  /**
   * Shared by all collections, which is why one BEGIN covers the changes of them all.
   */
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
  /**
   * Callbacks that wait for the open transaction to end; outside one, nothing is added.
   */
  #waiting: (() => void)[] = [];

  /** Without a file the data is kept in memory. */
  constructor(file = ':memory:') {
    const database = openDatabase(file);
    this.database = database;
    // The second argument is the name of the table in stored files. Under another name, a new
    // empty table would be created and the stored items would no longer be found.
    this.settings = new Collection(database, 'settings');
    this.users = new Collection(database, 'users');
    this.sessions = new Collection(database, 'sessions');
    this.signIns = new Collection(database, 'sign_ins');
    this.accounts = new Collection(database, 'accounts');
    // The function gives the key under which `group` finds an item, here the solutions of an
    // account. A collection made without one has no index, and its `group` returns an empty list.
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
    // Only users count: data that holds nothing but the token secret is still empty.
    return this.users.items.size === 0;
  }

  /** The secret that signs the tokens; stored with the data, so that sessions survive a restart. */
  get tokenSecret() {
    const held = this.settings.get('token-secret');
    if (held) return held.value;
    // Made on first use: 32 random bytes, written as 64 hexadecimal digits. Later calls find it
    // above.
    return this.settings.put({ id: 'token-secret', value: randomBytes(32).toString('hex') }).value;
  }

  /**
   * Runs all changes of the action in a single transaction: together they are much faster, and when one fails, none is
   * made. Within another transaction they are a part of that.
   */
  transaction<Result>(action: () => Result): Result {
    // SQLite does not allow a BEGIN within a transaction. An error thrown here passes to the outer
    // call, which undoes everything, including what was changed before the inner one.
    if (this.database.isTransaction) return action();
    this.database.exec('BEGIN');
    let result: Result;
    try {
      // The action has to be synchronous. If it returned a promise, COMMIT would run before the
      // work that follows its first `await`.
      result = action();
      // Inside the `try`, because storing can itself fail and must then be undone like a failed
      // action.
      this.database.exec('COMMIT');
    } catch (error) {
      // A full disk has ended it already.
      if (this.database.isTransaction) this.database.exec('ROLLBACK');
      // Comes after the rollback, since the changed collections now load their items from the
      // database again; earlier they would read the changes that are being undone.
      this.#settle(false);
      throw error;
    }
    // Outside the `try`, so that an error in a waiting callback is not taken for a failed
    // transaction: the changes are stored by then.
    this.#settle(true);
    return result;
  }

  /** Calls back once the current changes are stored, but not if they are undone. */
  whenStored(action: () => void) {
    // While the platform stops, the last connections end after the database was closed.
    if (this.database.isOpen && this.database.isTransaction) this.#waiting.push(action);
    else action();
  }

  /** Deletes everything except the secret that signs the tokens. */
  empty() {
    // One transaction, so a failure partway leaves no collection emptied: those already cleared
    // are loaded again.
    this.transaction(() => {
      for (const collection of this.#collections) if (collection !== this.settings) collection.clear();
    });
  }

  close() {
    this.database.close();
  }

  #settle(isCommitted: boolean) {
    // All collections settle before the first callback runs, so callbacks see the final state.
    for (const collection of this.#collections) collection.settle(isCommitted);
    const waiting = this.#waiting;
    // Replaced before the calls: a callback may start a transaction of its own, which then fills a
    // new list and does not run this one twice.
    this.#waiting = [];
    if (isCommitted) for (const action of waiting) action();
  }

  /**
   * Found among the fields by their class, so a new collection takes part in `empty` and in
   * transactions without being listed here. The type is narrowed to two methods that do not depend
   * on the type of the items.
   */
  get #collections(): Pick<Collection<Entity>, 'clear' | 'settle'>[] {
    return (Object.values(this) as unknown[]).filter((part) => part instanceof Collection);
  }
}
