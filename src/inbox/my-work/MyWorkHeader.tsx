/*
 * Draws the row of column titles above the items of My Work. The type of the settings decides
 * which date column appears, and the column "none" holds the control for grouping instead of a
 * title. A press on a title saves a new sort through changeSort, while the grouping control opens
 * a modal that saves the choice itself. The widths come from getColumnWidth, which the rows of
 * items use too, so that titles and cells line up.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import type { MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { Touchable } from '@/ui/buttons/Touchable';
import { DropdownIcon } from '@/ui/icons/icons';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { changeSort } from './changeMyWorkSettings';
import { SortIcon } from './workIcons';
import { fieldMargin, getColumnWidth } from './workLooks';

/**
 * The height of the row is fixed, which is why the texts in it limit how far they grow with the
 * system's font size. One sort icon serves both directions: it is turned by 180 degrees for
 * ascending.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    height: 45,
    borderBottomWidth: 1,
    borderBottomColor: isLightTheme ? colors.dividers.headerDivider : colors.border.mercury,
    backgroundColor: isLightTheme ? colors.container.porcelain : colors.container.item,
  },
  column: { flexDirection: 'row', alignItems: 'center', paddingLeft: fieldMargin, gap: 6 },
  /** Long titles of items use what a wide window leaves. */
  first: { flexGrow: 1 },
  divided: {
    borderLeftWidth: 1,
    borderLeftColor: isLightTheme ? colors.border.mercury : colors.border.alto,
  },
  title: { flexShrink: 1, color: colors.texts.labelGray },
  group: { fontWeight: '700', color: colors.texts.inputText },
  ascending: { transform: [{ rotate: '180deg' }] },
}));

/**
 * Open work has no column for the resolved date, and any other type has none for the due date.
 */
function getColumns(type: MyWorkAssignment): MyWorkHeaderTypes[] {
  const other = type === MyWorkAssignment.open ? MyWorkHeaderTypes.resolvedDate : MyWorkHeaderTypes.dueDate;
  // The columns follow the order of the values in MyWorkHeaderTypes. MyWorkItem writes its cells
  // in a fixed order of its own, so a change of either order must be made in both.
  return Object.values(MyWorkHeaderTypes).filter((column) => column !== other);
}

/** The control for grouping, and the titles of the columns: a press on one sorts by it. */
export function MyWorkHeader({ settings }: { settings: MyWorkSettingsModel }) {
  const styles = useStyles();
  // The first column grows, and dividers start at the third, so there is no line between the first
  // two.
  const { isTablet } = useTheme().currentTheme;
  return (
    <View style={styles.row}>
      {getColumns(settings.type).map((column, index) => (
        <View
          key={column}
          style={[
            styles.column,
            { width: getColumnWidth(column, isTablet) },
            index === 0 && styles.first,
            index > 1 && styles.divided,
          ]}
        >
          {column === MyWorkHeaderTypes.none ? (
            <GroupBy groupBy={settings.group_by} disabled={settings.type === MyWorkAssignment.closed} />
          ) : (
            <ColumnTitle column={column} settings={settings} />
          )}
        </View>
      ))}
    </View>
  );
}

interface ColumnTitleProps {
  /**
   * Not "none" here, because MyWorkHeader renders GroupBy for that column.
   */
  column: MyWorkHeaderTypes;
  settings: MyWorkSettingsModel;
}

const ColumnTitle = observer(function ColumnTitle({ column, settings }: ColumnTitleProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // Reading the sort inside this observer lets each title follow changes of the settings.
  const { field, direction } = settings.sort;
  const isSorted = field === column;
  const isAscending = direction === SortDirection.asc;

  // A press on the sorted column reverses it; a press on another column keeps the current
  // direction. With due dates ascending, a press on the due date gives descending, and a press on
  // the priority then sorts priorities descending as well.
  const sort = () => {
    const opposite = isAscending ? SortDirection.desc : SortDirection.asc;
    changeSort(settings.type, { field: column, direction: isSorted ? opposite : direction }).catch(
      ErrorReportingService.captureException,
    );
  };
  return (
    <Touchable
      testID={`my-work-sort-${column}`}
      hitSlop={10}
      onPress={sort}
      style={{ flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 }}
    >
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.title}>
        {t(`my-work.header.${column}`)}
      </SmallFont>
      {isSorted ? (
        <View testID={`sorted-${direction}`} style={isAscending && styles.ascending}>
          <SortIcon fill={colors.icon.darkGrey} />
        </View>
      ) : null}
    </Touchable>
  );
});

interface GroupByProps {
  /**
   * Null means that the items are not grouped; it is shown with the text for "none".
   */
  groupBy: MyWorkHeaderTypes | null;
  disabled: boolean;
}

/**
 * For closed work the control stays visible with its current value, but it cannot be pressed and
 * loses its arrow.
 */
function GroupBy({ groupBy, disabled }: GroupByProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      testID="my-work-group-by"
      disabled={disabled}
      hitSlop={10}
      onPress={() => navigate(ModalScreens.myWorkGroupByModal)}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}
    >
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.title}>
        {`${t('my-work.groupBy.title')}: `}
        <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.group}>
          {t(`my-work.groupBy.groups.${groupBy ?? 'none'}`)}
        </SmallFont>
      </SmallFont>
      {disabled ? null : <DropdownIcon size={10} fill={colors.texts.lightGray} />}
    </Touchable>
  );
}
