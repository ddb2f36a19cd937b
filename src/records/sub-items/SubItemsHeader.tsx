import { View } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { keepClicks } from '@/ui/buttons/keepClicks';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownIcon, ArrowUpIcon } from '@/ui/icons/icons';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { defineWidth } from './defineWidth';
import { useStyles } from './SubItemsGrid.styles';

type Props = {
  columns: readonly FieldModel[];
  rules: readonly SortRuleModel[];
  /** Undefined for members who cannot change the field. */
  onPress?: (column: FieldModel) => void;
};

/** The column headers, with their sort directions. */
export function SubItemsHeader({ columns, rules, onPress }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    // Around it, a press adds an item. Here it must not, also while the columns have no menu.
    <View onStartShouldSetResponder={() => true} {...keepClicks} style={styles.header}>
      {columns.map((column) => {
        const level = rules.findIndex((rule) => rule.field === column.slug);
        const Arrow = rules[level]?.direction === SortDirection.desc ? ArrowDownIcon : ArrowUpIcon;
        return (
          <Touchable
            key={column.slug}
            testID={`sub-items-column-${column.slug}`}
            hitSlop={6}
            onPress={onPress && (() => onPress(column))}
            style={[styles.headerItem, { width: defineWidth(column.field_type, column.params.scale) }]}
          >
            <ExtraSmallFont numberOfLines={1} style={styles.headerLabel}>
              {column.label}
            </ExtraSmallFont>
            {level >= 0 ? (
              <View style={styles.sortMark}>
                <Arrow size={12} fill={colors.icon.darkGrey} />
                <ExtraSmallFont>{level + 1}</ExtraSmallFont>
              </View>
            ) : null}
          </Touchable>
        );
      })}
    </View>
  );
}
