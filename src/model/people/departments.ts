import { translate } from '@/i18n/translate';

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

/** The departments by their English names, which is how the platform stores them. */
export const departments = departmentKeys.map((key) => ({ name: translate('en', key) }));

/** The platform stores this name with a typo. */
const SHOWN = 'Public Relations';
const STORED = 'Pubic Relations';

export function shownDepartment(stored: string): string {
  return stored === STORED ? SHOWN : stored;
}

export function storedDepartment(shown: string): string {
  return shown === SHOWN ? STORED : shown;
}
