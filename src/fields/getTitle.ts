import { i18n } from '@/i18n/i18n';
import type { RecordModel } from '@/model/records/RecordModel';
import { plainText, textMember } from './readValue';

/** The record's title; teams have a name instead, members a full name. */
export function getOwnTitle(record: Partial<RecordModel>): string {
  if ('name' in record) return plainText(record.name);
  if ('full_name' in record) return textMember(record.full_name, 'sys_root');
  return plainText(record.title);
}

/** Like `getOwnTitle`, but with a default title for records whose title is empty. */
export function getTitle(record: Partial<RecordModel>): string {
  const canBeNameless = 'name' in record || 'full_name' in record;
  return getOwnTitle(record) || (canBeNameless ? '' : i18n.t('record.default-title'));
}
