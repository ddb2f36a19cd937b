import { StyleSheet } from 'react-native';
import { readPhones } from '@/fields/readPhones';
import { FormatView } from '@/ui/phones/FormatView';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ValueRow } from './parts/ValueRow';

const styles = StyleSheet.create({ margin: { marginRight: 10 } });

export function PhoneField({ fieldValue, params, hasMargin = true, ...views }: FieldCellProps) {
  const { getTransformPhone } = usePhoneHook();
  const phones = readPhones(fieldValue);
  return (
    <CellFrame {...views} isEmpty={phones.length === 0}>
      <ValueRow gap={0} style={hasMargin && styles.margin}>
        {phones.map((phone, index) => (
          <FormatView
            key={phone.id || index}
            centered={false}
            type={params?.display_format}
            flag={phone.phone_country.toUpperCase()}
            typePhone={phone.phone_type}
            hasMargin={hasMargin}
            shouldShowSemicolon={index < phones.length - 1}
            value={getTransformPhone(phone)}
          />
        ))}
      </ValueRow>
    </CellFrame>
  );
}
