import { observer } from 'mobx-react-lite';
import { fieldSettings } from '../types/fieldSettings';
import { useFieldHook } from '../useFieldHook';

/** The settings screen of the field's type. */
export const FieldSettings = observer(function FieldSettings() {
  const Settings = fieldSettings[useFieldHook().fieldType.name];
  return Settings ? <Settings /> : null;
});
