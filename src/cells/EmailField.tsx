/*
 * Shows the email addresses of a value as a row of pills. The value may be one text with several
 * addresses or a list of texts and objects; both are reduced to plain addresses before drawing.
 * The pills are display only and have no press action.
 */
import { View } from 'react-native';
import { addressOf, readEmails } from '@/fields/readValue';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ValueRow } from './parts/ValueRow';

/**
 * The radius is half the height of 24, which makes the ends of the pill round.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  pill: {
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: isLightTheme ? colors.lightGrey : colors.container.fieldTag,
    backgroundColor: isLightTheme ? colors.main.light : colors.container.fieldTag,
  },
  text: { fontWeight: '400', color: colors.texts.mediumGray },
}));

export function EmailField({ fieldValue, GroupViewComponent, EmptyViewComponent }: FieldCellProps) {
  const styles = useStyles();
  const addresses = readEmails(fieldValue).map(addressOf).filter(Boolean);
  return (
    <CellFrame
      isEmpty={addresses.length === 0}
      EmptyViewComponent={EmptyViewComponent}
      GroupViewComponent={GroupViewComponent}
    >
      <ValueRow gap={8}>
        {addresses.map((address, index) => (
          <View key={index} style={styles.pill}>
            <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.text}>
              {address}
            </SmallFont>
          </View>
        ))}
      </ValueRow>
    </CellFrame>
  );
}
