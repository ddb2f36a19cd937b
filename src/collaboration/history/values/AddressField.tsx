/*
 * Shows a changed address either as one line or part by part, depending on the field's display
 * format. In parts, the old and the new value are compared key by key, and only the parts that
 * differ are drawn, each below its translated name.
 */
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { AddressFieldKeys } from '@/model/fields/AddressFieldKeys';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { HistoryValueProps } from './HistoryValueProps';
import { AddressLineField } from './textFields';
import { getParams, TwoSides } from './TwoSides';
import { ValueContainer, ValueText } from './ValueBlock';

/** The parts of an address, with the names of their texts. */
const parts = [
  [AddressFieldKeys.location_address, 'street'],
  [AddressFieldKeys.location_address2, 'suite'],
  [AddressFieldKeys.location_city, 'city'],
  [AddressFieldKeys.location_state, 'state'],
  [AddressFieldKeys.location_zip, 'postal'],
  [AddressFieldKeys.location_country, 'country'],
] as const;

const useStyles = makeStyles(({ colors }) => ({
  part: { alignItems: 'flex-start' },
  title: { color: colors.texts.gray },
}));

export function AddressField(props: HistoryValueProps) {
  // The choice is made here so that each format is a component with its own hooks, which may not
  // be called conditionally.
  const isInParts = getParams(props.fieldParams).display_format === 'multiple';
  return isInParts ? <AddressMultipleField {...props} /> : <AddressLineField {...props} />;
}

/** Each changed part of an address with its name. */
function AddressMultipleField(props: HistoryValueProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Worked out once for both sides, so they list the same parts in the same order. If only the
  // city goes from Rome to Milan, the list holds just the city, and the unchanged street appears
  // on neither side.
  const changed = parts.filter(
    ([key]) => textMember(props.prevValue, key) !== textMember(props.currentValue, key),
  );
  return (
    <TwoSides
      {...props}
      isColumn
      renderSide={(value, isPrevious) =>
        changed.map(([key, name]) => {
          const text = textMember(value, key);
          // The texts are in capitals.
          const title = t(`field-types.address.multipleLineValues.${name}.title`);
          // A part that was empty before has no text on the previous side and is drawn only on the
          // current one; a removed part is the reverse.
          return text ? (
            <ValueContainer key={`${key}${isPrevious}`} isPrevious={isPrevious} style={styles.part}>
              <SmallFont style={styles.title}>{title.charAt(0) + title.slice(1).toLowerCase()}</SmallFont>
              <ValueText isPrevious={isPrevious}>{text}</ValueText>
            </ValueContainer>
          ) : null;
        })
      }
    />
  );
}
