/*
 * Renders one form control for each entry of a fixed list, all inside a single react-hook-form
 * provider. The switch above them changes the editing flag, which is merged into each item on
 * render, so all controls change mode together. Nothing is submitted: values stay in the form. The
 * controls mount only with an access token.
 */
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { createLocationPoint } from '@/model/people/LocationPoint';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import type { FormControlItem } from '../form-controls/FormControlItem';
import { FormControls } from '../form-controls/FormControls';
import { FormFieldType } from '../form-controls/FormFieldType';
import { Switch } from '../inputs/Switch';
import { Example, Section, SignedInOnly } from './Section';

/**
 * Parts shared by both sample numbers; each adds its own country and number.
 */
const phone = { phone_extension: '', phone_type: 1, sys_root: '' };
/**
 * A stand-alone sample for the file control, with a size of 24,576 bytes, or 24 KiB.
 */
const file = {
  handle: 'biography',
  file_type: 'pdf',
  metadata: {
    container: '',
    key: '',
    filename: 'Biography.pdf',
    mimetype: 'application/pdf',
    size: 24_576,
  },
  transform_options: {},
};

/**
 * The editing flag is omitted from the type because the component adds it on render. Names must be
 * unique, as they serve as React keys, but types may repeat: the date type appears with a value
 * and with an empty one, the social type with and without a default. In the phone entry, the
 * second number sets phone_type after the spread, so its 2 replaces the shared 1, which the first
 * number keeps.
 */
const items: Omit<FormControlItem, 'isEditInformation'>[] = [
  {
    name: PersonalInfoField.department,
    type: FormFieldType.selectedfield,
    label: 'Department',
    defaultValue: 'Design',
    params: {
      selectedModalTitle: 'Choose department',
      selectedList: ['Design', 'Finance', 'Logistics', 'Sales'].map((name) => ({ name })),
    },
  },
  {
    name: PersonalInfoField.phones,
    type: FormFieldType.phonefield,
    label: 'Mobile',
    defaultValue: [
      { ...phone, phone_country: 'US', phone_number: '213 373 4253' },
      { ...phone, phone_country: 'DE', phone_number: '30 901820', phone_type: 2 },
    ],
  },
  {
    name: PersonalInfoField.location_address,
    type: FormFieldType.addressfield,
    label: 'Street',
    placeholder: 'Add street',
    defaultValue: 'Union St',
  },
  { name: PersonalInfoField.location_city, type: FormFieldType.addressfield, label: 'City' },
  {
    name: PersonalInfoField.location_point,
    type: FormFieldType.mapfield,
    defaultValue: createLocationPoint(47.6092, -122.3341),
  },
  {
    name: PersonalInfoField.dob,
    type: FormFieldType.datefield,
    label: 'Birthday',
    defaultValue: '1990-03-05',
    params: { shortDate: true },
  },
  {
    name: PersonalInfoField.work_anniversary,
    type: FormFieldType.datefield,
    label: 'Work anniversary',
    defaultValue: '',
  },
  {
    name: PersonalInfoField.skills,
    type: FormFieldType.tagfield,
    label: 'Skills',
    placeholder: 'Add skill',
    defaultValue: ['Typography', 'Chess'],
  },
  {
    name: PersonalInfoField.biography,
    type: FormFieldType.filefield,
    label: 'Biography',
    defaultValue: file,
  },
  { name: PersonalInfoField.twitter, type: FormFieldType.socialfield, defaultValue: 'jdoe' },
  { name: PersonalInfoField.linkedin, type: FormFieldType.socialfield },
];

export function FormSection() {
  // Created without default values, since each item carries its own defaultValue. The provider
  // passes this form to the controls through context, so they must be rendered inside it.
  const form = useForm();
  const [isEditInformation, setIsEditInformation] = useState(true);
  // The spread makes a new item on each render and leaves the shared list unchanged. The caption
  // is the item's type, not its name, so both date controls carry the same caption.
  return (
    <Section title="Form controls">
      <SignedInOnly>
        <Switch label="Editing" value={isEditInformation} onChange={setIsEditInformation} />
        <FormProvider {...form}>
          {items.map((item) => (
            <Example key={item.name} name={item.type}>
              <FormControls item={{ ...item, isEditInformation }} />
            </Example>
          ))}
        </FormProvider>
      </SignedInOnly>
    </Section>
  );
}
