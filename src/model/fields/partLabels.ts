import { ownText } from '@/i18n/writing';
import { lookUp } from '@/utils/lookUp';
import type { FieldModel } from './FieldModel';

const names = 'field-types.full-name.settings';
const address = 'personal-information.labels';
const range = 'field-types.date-range.defaults.default-modal-picker';

const labelKeys = {
  from_date: `${range}.start-date-label`,
  to_date: `${range}.end-date-label`,
  title: `${names}.display-field-title`,
  first_name: `${names}.display-field-first-name`,
  middle_name: `${names}.display-field-middle-name`,
  last_name: `${names}.display-field-last-name`,
  location_address: `${address}.location_address`,
  location_address2: `${address}.location_address2`,
  location_city: `${address}.location_city`,
  location_state: `${address}.location_state`,
  location_zip: `${address}.location_zip`,
  location_country: `${address}.location_country`,
};

/** The name of a compound field's part, such as "City", which members cannot change. */
export const getPartLabel = (part: FieldModel) => ownText(part.label, lookUp(labelKeys, part.slug));

/** "Office: City", because a table can have several fields with the same parts. */
export const getPrefixedLabel = (field: FieldModel, part: FieldModel) =>
  `${field.label}: ${getPartLabel(part)}`;
