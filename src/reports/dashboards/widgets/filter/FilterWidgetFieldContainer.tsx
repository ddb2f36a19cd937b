import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { capitalizeFirstLetter } from '@/utils/text';
import { Tile } from '../../TileGrid';
import { isExclusion } from './tileComparison';

interface Props {
  label: string;
  comparison: string;
  onPress: () => void;
  /** A chip for each chosen value. */
  children: ReactNode;
}

const useStyles = makeStyles(({ colors, text }) => ({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.lightGrey,
  },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1, fontFamily: text.family.medium, color: colors.texts.darkBlue },
  comparison: { flexShrink: 0, color: colors.texts.darkBlue },
  count: {
    minWidth: 24,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: colors.container.background,
  },
  number: { textAlign: 'center', color: colors.texts.darkBlue },
  chip: { flexShrink: 1, maxWidth: '55%', flexDirection: 'row' },
}));

/** A tile of a filter widget: its field, and the chosen value or the number of them. */
export function FilterWidgetFieldContainer({ label, comparison, onPress, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const count = Children.count(children);
  return (
    <Tile layout="two_columns">
      <Touchable testID="filter-widget-field" onPress={onPress} style={styles.tile}>
        <View style={styles.name}>
          <SmallFont numberOfLines={1} style={styles.label}>
            {label}
          </SmallFont>
          {count > 0 ? (
            <SmallFont numberOfLines={1} style={styles.comparison}>
              {`\u00A0${capitalizeFirstLetter(t(`filter.comparisons.${isExclusion(comparison) ? 'is-not' : 'is'}`))}`}
            </SmallFont>
          ) : null}
        </View>
        {count > 1 ? (
          <View style={styles.count}>
            <SmallFont style={styles.number}>{count}</SmallFont>
          </View>
        ) : null}
        {count === 1 ? <View style={styles.chip}>{children}</View> : null}
        <ArrowDownSmallIcon fill={colors.texts.darkBlue} />
      </Touchable>
    </Tile>
  );
}
