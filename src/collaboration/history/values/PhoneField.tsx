/*
 * Shows the phones that a change removed or added, with a flag and a type name if the recorded
 * format asks for them. Entries are compared as a whole and not by their number, so a phone whose
 * type alone has changed appears on both sides.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Flag } from '@/cells/parts/Flag';
import { asList, memberOf, phoneNumberOf, textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { getPhoneTypeName, PhoneDisplayFormat } from '@/model/fields/phones';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { emojiFlag } from '@/utils/emojiFlag';
import { isEqual } from '@/utils/lists';
import type { HistoryValueProps } from './HistoryValueProps';
import { ChangedItems } from './ListDifference';
import { getParams } from './TwoSides';
import { ValueText } from './ValueBlock';

const styles = StyleSheet.create({ phone: { flexDirection: 'row', alignItems: 'center' } });

/** The phones that the other list does not have in exactly the same form. */
function withoutEqual(phones: readonly unknown[], others: readonly unknown[]) {
  // From phones of type 1 and 4 to phones of type 2 and 4 with the same number, the one of type 4
  // has an equal and drops out. Type 1 is left as removed and type 2 as added.
  return phones.filter((phone) => !others.some((other) => isEqual(phone, other)));
}

export const PhoneField = observer(function PhoneField({
  prevValue,
  currentValue,
  fieldLabel,
  fieldParams,
}: HistoryValueProps) {
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const { getTransformPhone } = usePhoneHook();
  const [previous, current] = [asList(prevValue), asList(currentValue)];
  const format = getParams(fieldParams).display_format;
  const hasType = format === PhoneDisplayFormat.number_flag_type;
  // The format with the type includes the flag, so `number_flag_type` turns on both and
  // `number_with_flag` just the flag.
  const hasFlag = hasType || format === PhoneDisplayFormat.number_with_flag;

  // A stored `sys_title` wins. The number is put together from country, number and extension only
  // if that title is empty.
  const getNumber = (phone: unknown) =>
    textMember(phone, 'sys_title') ||
    getTransformPhone({
      phone_country: textMember(phone, 'phone_country'),
      phone_number: phoneNumberOf(phone),
      phone_extension: textMember(phone, 'phone_extension'),
    });

  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      removed={withoutEqual(previous, current)}
      added={withoutEqual(current, previous)}
      renderItem={(phone, isPrevious) => {
        const flag = hasFlag && emojiFlag(textMember(phone, 'phone_country').toUpperCase());
        // `Number` also accepts a type that was stored as text, such as '2'. If no name is found,
        // the prefix is left out together with its colon.
        const type = hasType && getPhoneTypeName(Number(memberOf(phone, 'phone_type')));
        return (
          <View style={styles.phone}>
            {flag ? <Flag>{flag}</Flag> : null}
            <ValueText isPrevious={isPrevious} color={solutionTextColor}>
              {type ? `${t(`field-types.phone.settings.${type}`)}: ` : ''}
              {getNumber(phone)}
            </ValueText>
          </View>
        );
      }}
    />
  );
});
