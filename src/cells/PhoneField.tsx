import { StyleSheet } from 'react-native';
import { asList, memberOf, textMember } from '@/fields/readValue';
import { FormatView } from '@/ui/phones/FormatView';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ValueRow } from './parts/ValueRow';

const styles = StyleSheet.create({ margin: { marginRight: 10 } });

export function PhoneField({ fieldValue, params, hasMargin = true, ...views }: FieldCellProps) {
  const { getTransformPhone } = usePhoneHook();
  const phones = asList(fieldValue).filter((phone) => textMember(phone, 'phone_number'));
  return (
    <CellFrame {...views} isEmpty={phones.length === 0}>
      <ValueRow gap={0} style={hasMargin && styles.margin}>
        {phones.map((phone, index) => (
          <FormatView
            key={textMember(phone, 'id') || index}
            centered={false}
            type={params?.display_format}
            flag={textMember(phone, 'phone_country').toUpperCase()}
            typePhone={Number(memberOf(phone, 'phone_type'))}
            hasMargin={hasMargin}
            shouldShowSemicolon={index < phones.length - 1}
            value={getTransformPhone({
              phone_country: textMember(phone, 'phone_country'),
              phone_number: textMember(phone, 'phone_number'),
              phone_extension: textMember(phone, 'phone_extension'),
            })}
          />
        ))}
      </ValueRow>
    </CellFrame>
  );
}
