import { i18n } from '@/i18n/i18n';
import { translate } from '@/i18n/translate';
import { ownText } from '@/i18n/writing';

const names = [
  'accounting',
  'board-of-directors',
  'business-development',
  'customer-service',
  'engineering',
  'executive-team',
  'finance',
  'human-resources',
  'information-security',
  'information-technology',
  'logistics',
  'maintenance',
  'marketing',
  'manufacturing',
  'operations',
  'other',
  'physical-security',
  'product-development',
  'product-management',
  'project-management',
  'pubic-relations',
  'purchasing',
  'quality-assurance',
  'services',
  'research-development',
  'sales',
];

/** The translation keys of the available departments. */
export const departmentKeys = names.map((name) => `user-profile.general-info.departments-list.${name}`);

const englishName = (key: string) => translate('en', key);
const keysByName = new Map(departmentKeys.map((key) => [englishName(key), key]));

/** The platform stores this name with a typo. */
const SHOWN = 'Public Relations';
const STORED = 'Pubic Relations';

/** An English department in the member's language. Some profiles store the name in the language of its member. */
export function shownDepartment(stored: string): string {
  const name = stored === STORED ? SHOWN : stored;
  return ownText(name, keysByName.get(name));
}

/** The name that the platform stores for a department that was chosen in the member's language. */
export function englishDepartment(shown: string): string {
  const key = departmentKeys.find((candidate) => i18n.t(candidate) === shown);
  const name = key ? englishName(key) : shown;
  return name === SHOWN ? STORED : name;
}
