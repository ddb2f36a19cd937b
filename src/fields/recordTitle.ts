import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Config } from './Config';
import { getDateWithoutTime, utcStringIntoZonedDate } from './dates/timeZone';
import type { FieldStores } from './FieldConfig';
import { memberOf, textMember } from './readValue';

/** A part of a title template: plain text, or the slug of a field. */
export interface TemplateItem {
  value: string;
  isField: boolean;
  /** False for deleted fields, whose slugs the server marks in the template. */
  isValid: boolean;
}

interface TitleSource {
  structure: readonly FieldModel[];
  template: string | null | undefined;
  applicationId: string;
  stores?: FieldStores;
}

type Values = Readonly<Record<string, unknown>>;

const FIELD_TOKEN = /\[\[([^[\]]+)\]\]/;
export const FOLLOWERS_SLUG = 'followed_by';

/** Parses a template: field slugs are in double square brackets. */
export function stringTemplateToTemplateStructure(template: string | null | undefined): TemplateItem[] {
  return (template ?? '')
    .trim()
    .split(FIELD_TOKEN)
    .map((value, index) => {
      const isField = index % 2 === 1;
      return { value, isField, isValid: !isField || !value.includes('_invalid') };
    })
    .filter(({ value }) => value !== '');
}

/** Fills in the template with a record's values. */
export function getTitleFromTemplate(values: Values, source: TitleSource): string {
  return stringTemplateToTemplateStructure(source.template)
    .map((item) => {
      // Titles have no single brackets.
      if (!item.isField) return item.value.replaceAll(/[[\]]/g, '');
      return item.isValid ? getFieldText(item.value, values, source) : '';
    })
    .join('');
}

function getFieldText(token: string, values: Values, { structure, applicationId, stores }: TitleSource) {
  const [slug = '', part] = token.split('.');
  const field = structure.find((candidate) => candidate.slug === slug);
  if (!field || slug === FOLLOWERS_SLUG) return '';
  const { fitsTitle, isAudit = false } = traitsOf(field.field_type);
  // Only the "created" and "last updated" fields have parts (".by" and ".on"), and they require one.
  if (!fitsTitle || isAudit !== (part !== undefined)) return '';

  const value = values[slug];
  if (part === undefined) {
    const flatValue = Array.isArray(value) ? value.flat(2) : value;
    return Config(field.field_type).recordTitle(field, flatValue, stores, applicationId);
  }
  const { date_format: displayFormat, include_time: includeTime } = field.params;
  const presented = { ...field, params: { ...field.params, display_format: displayFormat } };
  if (part === 'by') {
    return Config(FieldType.userfield).recordTitle(presented, [memberOf(value, 'by')], stores, applicationId);
  }
  const on = textMember(value, 'on');
  // Without a time, it is the day on which the member's clock was at this moment.
  const date = on && !includeTime ? getDateWithoutTime(utcStringIntoZonedDate(on)) : on;
  const shown = { date, include_time: includeTime === true };
  return Config(FieldType.datefield).recordTitle(presented, shown, stores, applicationId);
}

/** The title of a record while it is edited: values in the form override the stored ones. */
export function generateTitle({
  currentRecord,
  formValues,
  isCreateRecord,
  ...source
}: TitleSource & { currentRecord?: Values; formValues: Values; isCreateRecord: boolean }): string {
  return getTitleFromTemplate(isCreateRecord ? formValues : { ...currentRecord, ...formValues }, source);
}
