/** The control types of the profile, sign-up and password forms. */
export const FormFieldType = {
  textfield: 'textfield',
  phonefield: 'phonefield',
  addressfield: 'addressfield',
  selectedfield: 'selectedfield',
  socialfield: 'socialfield',
  datefield: 'datefield',
  tagfield: 'tagfield',
  filefield: 'filefield',
  mapfield: 'mapfield',
  passwordfield: 'passwordfield',
} as const;

export type FormFieldType = (typeof FormFieldType)[keyof typeof FormFieldType];
