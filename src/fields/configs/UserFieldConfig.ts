/*
 * Handles the members named in a record. A value holds their ids, and names come from the member
 * store, so ids that the store does not know give no text. Full names serve as values and for
 * sorting; titles use getShownName, which also covers invited members. CURRENT_MEMBER stands for
 * whoever uses the app and is resolved when filtering.
 */
import { FieldType } from '@/model/fields/FieldType';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { getFullName, getShownName } from '@/model/people/getShownName';
import { hasLeft } from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { Comparisons } from '@/model/reports/Comparisons';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { filterMap } from '@/utils/lists';
import { iconColor } from '../configParts';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { matchesList } from '../listComparisons';
import { mergeIfMultiple } from '../mergeValues';
import { asList, flatList, plainText } from '../readValue';
import { matchesText } from '../textComparisons';

function getMembers(value: unknown, stores: FieldStores | undefined): MemberModel[] {
  const members = stores?.memberStore?.membersById;
  // Ids are looked up as text. Unknown ones are left out, the others keep the order of the value,
  // and without a member store the list is empty.
  return filterMap(flatList(value), (id) => members?.get(plainText(id)));
}

function getAddress({ email }: MemberModel): string {
  return email?.[0] ?? '';
}

/**
 * Members without a name are left out here, not replaced by their address.
 */
function getNames(value: unknown, stores: FieldStores | undefined): string {
  return getMembers(value, stores).map(getFullName).filter(Boolean).join(', ');
}

function getFindText(value: unknown, stores: FieldStores | undefined): string {
  // The entry for the current member is taken as it is, without asking the member store.
  const members = flatList(value).flatMap((id) =>
    id === CURRENT_MEMBER.id ? CURRENT_MEMBER : getMembers(id, stores),
  );
  const names = members.map(getFullName).filter(Boolean);
  // Addresses are used only if nobody has a name. A named and an invited member together give just
  // the name; the invited member alone gives the address.
  return (names.length > 0 ? names : members.map(getAddress)).join(' ');
}

export const UserFieldConfig: FieldConfig = {
  name: FieldType.userfield,
  label: 'user-field.create.title',
  icon: 'link',
  hasDefaultTab: true,
  width: 151,
  getIconColor: iconColor('userfield'),
  shouldShowIconTitle: (_fieldType, params) =>
    params.display_format === UserFieldDisplayFormat.avatarOnly &&
    !allowsSeveral({ field_type: FieldType.userfield, params }),
  getValue: (_field, _fallback, value, stores) => getNames(value, stores),
  getStringValue: (_field, _fallback, value, stores) => getNames(value, stores),
  sortValue: (_field, value, stores) => {
    // Only the first id counts. If the store does not know it, the text is empty even when later
    // ids are known, whereas collapsedTitle takes the first member that is found.
    const [member] = getMembers(flatList(value).slice(0, 1), stores);
    return member ? getFullName(member) : '';
  },
  /** Invited members have no name yet, and each has a group. */
  collapsedTitle: (_field, value, stores) => getMembers(value, stores).map(getShownName)[0],
  // The ids keep the order of the value, so "a, b" and "b, a" are two groups.
  groupValue: (value, _field, _locale, _targetOrField, _mode, stores) =>
    getMembers(value, stores)
      .map(({ id }) => id)
      .join(', '),
  filterPredicate: ({ comparison, value: wanted }, _field, value, stores) => {
    // Filters ignore inactive members.
    const members = getMembers(value, stores).filter(
      ({ status }) => status?.value !== MemberStatuses.inactive,
    );
    // If all members of a record are inactive, this list is empty and the record is compared like
    // one without members.
    const ids = members.map(({ id }) => id);
    if (comparison === Comparisons.is_contains || comparison === Comparisons.is_not_contains) {
      // These two comparisons look for a typed text in the shown names, while the others compare
      // ids. The "is" test is never the one wanted here, so it simply fails.
      const isNamed = (member: MemberModel) => includeEquivalent(getShownName(member), wanted);
      return matchesText(comparison, { is: () => false, contains: () => members.some(isNamed) });
    }
    const currentId = stores?.memberStore?.currentMemberId;
    // For the current member, "exactly" is met as soon as they are among the members: a record
    // with members 7 and 9 passes for member 7. Only the first wanted id is looked at.
    if (comparison === Comparisons.is_exactly && currentId && flatList(wanted)[0] === CURRENT_MEMBER.id) {
      return ids.includes(currentId);
    }
    // The ids of a record are those of actual members, so the entry for the current member must be
    // replaced before comparing.
    const wantedIds = flatList(wanted).map((id) => (id === CURRENT_MEMBER.id ? currentId : id));
    return matchesList(comparison, ids, wantedIds);
  },
  findValue: (_field, _fallback, value, stores) => getFindText(value, stores),
  /** With the addresses of invited members beside the names of others. */
  shownValue: (_field, value, stores) => getMembers(value, stores).map(getShownName).join(' '),
  recordTitle: (_field, value, stores) => getMembers(value, stores).map(getShownName).join(', '),
  mergeValue: mergeIfMultiple(),
  recordTemplate: (field, stores) => {
    const value = field.params?.default_value;
    if (!value) return [];
    // Without a member store both are undefined, and a default given as text then leaves the field
    // empty.
    const { currentMemberId: creatorId, membersById } = stores?.memberStore ?? {};
    // The default value "current" means the member who creates the record.
    if (typeof value === 'string') return creatorId ? [creatorId] : [];
    // Whoever has left would never see the record.
    return asList(value).filter((id) => !hasLeft(membersById?.get(plainText(id))));
  },
  // A text is shown as it is, such as a part of a name to look for; anything else is read as ids.
  spotlightValue: (_field, conditionValue, stores) =>
    typeof conditionValue === 'string' ? conditionValue : getFindText(conditionValue, stores),
};
