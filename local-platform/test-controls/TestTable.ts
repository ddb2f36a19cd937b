import type { Application, Field, JsonObject, RecordData } from '../data/types.ts';
import type { TestMember } from './TestMember.ts';

/** A linked-record field for a new table. */
export const link = (slug: string, table: string, params: JsonObject = {}) => ({
  slug,
  field_type: 'linkedrecordfield',
  params: { linked_application: table, entries_allowed: 'multiple', ...params },
});

/** A table that a member adds to a solution and fills with records. */
export class TestTable {
  readonly id: string;
  readonly path: string;
  readonly #member: TestMember;

  private constructor(member: TestMember, id: string) {
    this.#member = member;
    this.id = id;
    this.path = `applications/${id}/`;
  }

  /** With these fields besides the standard ones. */
  static async added(member: TestMember, solution: string, fields: Partial<Field>[]) {
    const { id } = (await member.send('POST', 'applications/', { solution })) as Application;
    const table = new TestTable(member, id);
    for (const field of fields) await table.addField(field);
    return table;
  }

  async addField(field: Partial<Field>) {
    const params = field.params ?? {};
    await this.#member.send('POST', `${this.path}add_field_at/`, {
      field: { label: field.slug, ...field, params },
    });
  }

  async getField(slug: string): Promise<Field> {
    const { structure } = (await this.#member.get(this.path)) as Application;
    return structure.find((field) => field.slug === slug)!;
  }

  async change(slug: string, params: JsonObject) {
    const field = await this.getField(slug);
    const changed = { ...field, params: { ...field.params, ...params } };
    await this.#member.send('PUT', `${this.path}change_field/`, changed);
  }

  remove(slug: string) {
    return this.#member.send('POST', `${this.path}delete_field/`, { slug });
  }

  pathOf(record: string) {
    return `${this.path}records/${record}/`;
  }

  async add(values: object): Promise<string> {
    return (await this.#member.send('POST', `${this.path}records/`, values)).id;
  }

  get(record: string): Promise<RecordData> {
    return this.#member.get(this.pathOf(record));
  }
}
