/** How a select field shows its choices. */
export const SelectDisplayFormat = {
  textOnly: 'text_only',
  textIcon: 'text_icon',
  coloredPill: 'colored_pill',
  pillWithColoredDot: 'importance',
} as const;
export type SelectDisplayFormat = (typeof SelectDisplayFormat)[keyof typeof SelectDisplayFormat];

export const DisplayFormatSize = { small: 'small', medium: 'medium' } as const;
export type DisplayFormatSize = (typeof DisplayFormatSize)[keyof typeof DisplayFormatSize];

export const SelectVariant = { single: 'single', multiple: 'multiple' } as const;
export type SelectVariant = (typeof SelectVariant)[keyof typeof SelectVariant];

/** The control with which the record form selects a choice. */
export const SingleSelectControlType = {
  dropdown: 'dropdown',
  radiobutton: 'radiobutton',
  checkbox: 'checkbox',
} as const;
export type SingleSelectControlType = (typeof SingleSelectControlType)[keyof typeof SingleSelectControlType];

/** What a choice's `value_icon` holds. */
export const SelectIconType = { icon: 'icon', emoji: 'emoji', color: 'color' } as const;
export type SelectIconType = (typeof SelectIconType)[keyof typeof SelectIconType];
