import type { Application, Choice, Field } from '../data/types.ts';
import { choicesOf } from '../fields/choicesOf.ts';
import { fieldsWhere } from '../fields/fieldsWhere.ts';
import { storeFields } from '../fields/storeFields.ts';
import type { Actor } from '../server/Actor.ts';

const tagsOf = ({ field_type, params }: Field) => (field_type === 'tagsfield' ? choicesOf(params) : []);

/**
 * Choices added to a tags field become tags of the solution, or of the whole workspace. One that was renamed in the field
 * renames its tag.
 */
export function storeTags(actor: Actor, { solution }: Application, field: Field, previous?: Field) {
  const { data, account } = actor;
  const before = new Map(previous && tagsOf(previous).map(({ value, label }) => [value, label]));
  const renamed = new Map<string, string>();
  for (const { label, value } of tagsOf(field)) {
    const tag = data.tags.get(value);
    if (!tag) data.tags.put({ id: value, label, solution, is_shared: field.params.tag_type !== 'private' });
    // Fields of other workspaces can name their tags too.
    else if (
      (before.get(value) ?? label) !== label &&
      data.solutions.get(tag.solution)?.account === account.id
    )
      renamed.set(data.tags.update(value, { label }).id, label);
  }
  if (renamed.size > 0) renameChoices(actor, renamed);
}

/** Copies of a field have the same tags. */
function renameChoices(actor: Actor, labels: ReadonlyMap<string, string>) {
  const isOld = ({ value, label }: Choice) => (labels.get(value) ?? label) !== label;
  for (const { table, field } of fieldsWhere(actor, (held) => tagsOf(held).some(isOld))) {
    const choices = tagsOf(field).map((tag) => ({ ...tag, label: labels.get(tag.value) ?? tag.label }));
    storeFields(actor, table, [{ ...field, params: { ...field.params, choices } }]);
  }
}
