/*
 * Turns the conditions of a member filter into readable lines, in the order of the filter. A value
 * is named by its team or by the choices of its field, and failing that by its own label or plain
 * text.
 */
import { memberOf, plainText } from '@/fields/readValue';
import type { FieldModel, MemberFieldFilter } from '@/model/fields/FieldModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { isEmpty } from '@/utils/isEmpty';
import { startCase } from '@/utils/startCase';

/** One line for each condition, such as "Role is any of Guest, Member". */
export function describeMemberFilter(
  { fields = [] }: Partial<MemberFieldFilter>,
  memberFields: readonly FieldModel[],
  teams: readonly TeamModel[],
): string[] {
  return fields.map(({ field: slug, comparison, value }) => {
    const choices = memberFields.find((field) => field.slug === slug)?.params.choices ?? [];
    const getName = (item: unknown) => {
      const text = plainText(item);
      const name = slug === 'teams' ? teams.find(({ id }) => id === text)?.name : undefined;
      return (
        name ??
        choices.find((choice) => choice.value === text)?.label ??
        plainText(memberOf(item, 'label') ?? text)
      );
    };
    // One value and a list are treated alike. An empty value leaves no names, and `trim` then
    // drops the space after "Role is empty".
    const names = isEmpty(value) ? [] : [value].flat().map(getName);
    return [startCase(slug.replaceAll('_', ' ')), comparison.replaceAll('_', ' '), names.join(', ')]
      .join(' ')
      .trim();
  });
}
