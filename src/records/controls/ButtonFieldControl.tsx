/*
 * Turns the field's settings and its stored value into one address, and opens that address on a
 * press. The wrapper takes the press; the button inside only draws the label, colour and format.
 */
import { observer } from 'mobx-react-lite';
import { Button, ButtonFormat } from '@/cells/parts/Button';
import { getButtonAddress } from '@/cells/parts/getButtonAddress';
import { plainText } from '@/fields/readValue';
import { FontSize } from '@/ui/theme/FontSize';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { openButtonAddress } from './parts/openButtonAddress';

/** Opens a URL; also enabled in read-only forms. */
export const ButtonFieldControl = observer(function ButtonFieldControl({ field }: FieldControlProps) {
  // An empty address disables the wrapper and the button alike, so the press handler runs only
  // when there is something to open.
  const address = getButtonAddress(field.params, useRecordForm().getValue(field.slug));
  const { color, display_format: format, button_label: label } = field.params;
  return (
    <FieldWrapper field={field} disabled={!address} onPress={() => void openButtonAddress(address)}>
      <Button
        color={color}
        displayFormat={format}
        buttonLabel={plainText(label)}
        disabled={!address}
        textSize={format === ButtonFormat.COLORED_PILL ? FontSize.S : FontSize.M}
      />
    </FieldWrapper>
  );
});
