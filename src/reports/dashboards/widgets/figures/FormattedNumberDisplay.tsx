/*
 * Turns a value into text with formatFigure and wraps it in a touchable, while the look of the
 * text is left to the caller's renderText. The same text goes into the label for screen readers if
 * a name is given.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { asLabel } from '@/i18n/writing';
import type { FieldModel } from '@/model/fields/FieldModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { type FigureFormat, type FigureValue, formatFigure } from './formatFigure';

interface Props extends FigureFormat {
  value: FigureValue | null;
  fieldStructure?: FieldModel;
  /** What the number says, for screen readers. */
  name?: string;
  /**
   * Wins over onPress: the handler is dropped even when one is passed.
   */
  disabled?: boolean;
  onPress?: () => void;
  renderText: (text: string) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A calculated number, formatted like the values of the field that it measures. */
export const FormattedNumberDisplay = observer(function FormattedNumberDisplay(props: Props) {
  // What is not named here, such as customPrecision, is collected in format and goes to
  // formatFigure. A new prop that is not a format option must therefore be taken out in this line.
  const { value, fieldStructure, name, disabled = false, onPress, renderText, style, ...format } = props;
  const { t } = useTranslation();
  // The registry may have no currency field; the currencies are then undefined.
  const { currencyfield } = useStores().fieldsRegistryStore.fieldsRegistry;
  const text = formatFigure(value, fieldStructure, format, t, currencyfield?.currencies);
  return (
    <Touchable
      accessibilityLabel={name && `${asLabel(name)} ${text}`}
      onPress={disabled ? undefined : onPress}
      style={style}
    >
      {renderText(text)}
    </Touchable>
  );
});
