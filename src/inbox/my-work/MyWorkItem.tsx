/*
 * Renders one item of My Work as a pressable row: title and origin first, then cells for priority,
 * status, a date and the related solution. Whether the item is closed decides between the resolved
 * date and the due date, matching the columns that MyWorkHeader shows. Names, day formats and the
 * action for a press come from the hooks useMyWorkDeps and useMyWorkItem. The small components
 * below each handle their own missing values, so an incomplete item still gives a complete row.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { DueDaysSign } from '@/cells/parts/DueDaysSign';
import { getDueText } from '@/cells/parts/getDueText';
import { SmallField } from '@/cells/parts/SmallField';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { MyWorkStatus } from '@/model/inbox/MyWorkStatus';
import { useStores } from '@/stores/useStores';
import { isHovered } from '@/ui/buttons/Touchable';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { isClosed } from './arrangeWork';
import { overdueDays } from './overdueDays';
import { toOneLine } from './toOneLine';
import { useMyWorkDeps } from './useMyWorkDeps';
import { useMyWorkItem } from './useMyWorkItem';
import { PriorityFlag, typeIcons } from './workIcons';
import { fieldMargin, getColumnWidth, statusColor } from './workLooks';

/**
 * The information block takes the width of the column "none" and grows like the first title of the
 * header; with another width the cells after it would no longer stand under their titles. The
 * negative offset draws the focus outline inside the row, where neighbouring rows do not cover it.
 */
const useStyles = makeStyles(({ colors, isLightTheme, isTablet }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 76,
    outlineOffset: -2,
    borderBottomWidth: 1,
    borderBottomColor: isLightTheme ? colors.dividers.bottomBarDivider : colors.dividers.headerDivider,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  active: { opacity: 0.7 },
  information: {
    flexGrow: 1,
    width: getColumnWidth(MyWorkHeaderTypes.none, isTablet),
    paddingVertical: 10,
    paddingLeft: 16,
  },
  application: { color: colors.texts.mediumGray },
  title: { color: colors.texts.inputText },
  closed: { textDecorationLine: 'line-through' },
  footer: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, marginTop: 4 },
  footerText: { flexShrink: 1, color: colors.texts.mediumGray },
  cell: { flexDirection: 'row', alignItems: 'center', paddingLeft: fieldMargin, gap: 8 },
  cellText: { flexShrink: 1, fontWeight: '400' },
  square: { width: 16, height: 16, flexShrink: 0, borderRadius: 4 },
}));

/** An item of My Work. */
export const MyWorkItem = observer(function MyWorkItem({ item }: { item: MyWorkRecordModel }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { applicationName, formatDay } = useMyWorkDeps();
  const { onItemPress } = useMyWorkItem();
  // Closed items are struck through and show when they were resolved, with the time.
  const closed = isClosed(item);
  // Sentry reads this property to name the pressed component in its touch breadcrumbs.
  const touchLabel = { 'sentry-label': 'MyWorkItem' };
  return (
    <Pressable
      testID="my-work-item"
      accessibilityRole="button"
      {...touchLabel}
      onPress={() => onItemPress(item)}
      style={(state) => [styles.row, (state.pressed || isHovered(state)) && styles.active]}
    >
      <View style={styles.information}>
        <ExtraSmallFont numberOfLines={1} style={styles.application}>
          {applicationName(item)}
        </ExtraSmallFont>
        <MediumFont numberOfLines={2} style={[styles.title, closed && styles.closed]}>
          {item.item_type === MyWorkItemType.record
            ? getRecordTitle(item.title, t('record.default-title'))
            : item.title}
        </MediumFont>
        <Origin item={item} />
      </View>
      <Cell column="priority">
        {item.priority && item.priority !== MyWorkPriority.noPriority ? (
          <PriorityFlag priority={item.priority} />
        ) : null}
      </Cell>
      <Cell column="status">
        <Status item={item} />
      </Cell>
      {closed ? (
        <Cell column="resolved_date">
          <SmallFont numberOfLines={1} style={styles.cellText}>
            {formatDay({ date: item.resolved_date, include_time: true })}
          </SmallFont>
        </Cell>
      ) : (
        <Cell column="due_date">
          <DueDate dueDate={item.due_date} />
        </Cell>
      )}
      <Cell column="relates_to">
        <Solution solutionId={item.solution} />
      </Cell>
    </Pressable>
  );
});

/**
 * Keeps the width of its column even without children. An item without a priority therefore has an
 * empty cell, and the status does not move to the left.
 */
function Cell({ column, children }: { column: MyWorkHeaderTypes; children: ReactNode }) {
  const styles = useStyles();
  return <View style={[styles.cell, { width: getColumnWidth(column, false) }]}>{children}</View>;
}

/** The type of the item, and the field that it comes from. */
function Origin({ item }: { item: MyWorkRecordModel }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const TypeIcon = typeIcons[item.item_type];
  // The value of a field may span several lines, while it has to follow the name of the field
  // here.
  const value = item.field_str_value && toOneLine(item.field_str_value);
  // Missing parts leave no stray colon: "Notes" and "Call back" give "Notes: Call back", and a
  // name alone gives "Notes".
  const text = [item.field_name, value].filter(Boolean).join(': ');
  // An icon without a text is still worth a footer, so both have to be missing.
  if (!TypeIcon && !text) return null;
  return (
    <View style={styles.footer}>
      {TypeIcon ? <TypeIcon size={16} fill={colors.texts.mediumGray} /> : null}
      <ExtraSmallFont numberOfLines={2} style={styles.footerText}>
        {text}
      </ExtraSmallFont>
    </View>
  );
}

/**
 * Finds the look of a status in three steps: a choice of the item, then a status of My Work
 * itself, then the bare text without a colour. The order matters where names coincide: with a
 * choice "Open", the status "open" shows that label and colour instead of the translated text.
 */
function Status({ item: { status, status_choices } }: { item: MyWorkRecordModel }) {
  const { t } = useTranslation();
  // Case is ignored here, and the label is shown as the choice spells it. The comparison with
  // MyWorkStatus below is exact.
  const choice = status_choices.find(({ label }) => label.toLowerCase() === status.toLowerCase());
  if (choice) return <SmallField value={choice.label} color={choice.value_color} />;
  const taskStatus = Object.values(MyWorkStatus).find((value) => value === status);
  if (!taskStatus) return <SmallField value={status} />;
  return <SmallField value={t(`my-work.status.${taskStatus}`)} color={statusColor[taskStatus]} />;
}

/** A due date, with the number of days that are left. */
export const DueDate = observer(function DueDate({ dueDate }: { dueDate: MyWorkRecordModel['due_date'] }) {
  const styles = useStyles();
  const { formatDay } = useMyWorkDeps();
  // Covers a missing due date as well as one without an end: both leave the date undefined, and
  // the cell stays empty.
  const { date, include_time = false } = dueDate?.to_date ?? {};
  const { t } = useTranslation();
  // Hooks must run in the same order on each render, so this call has to stay above the early
  // returns, although its result is not used.
  useToday();
  if (!date) return null;
  const days = overdueDays({ date, include_time });
  // A date that gives no number of days hides the whole content, the formatted day included.
  if (Number.isNaN(days)) return null;
  return (
    <>
      <View {...namedDrawing(getDueText(t, days, false))}>
        <DueDaysSign days={days} />
      </View>
      <SmallFont numberOfLines={2} style={styles.cellText}>
        {formatDay({ date, include_time })}
      </SmallFont>
    </>
  );
});

const Solution = observer(function Solution({ solutionId }: { solutionId?: string | null }) {
  const styles = useStyles();
  // If the list store does not hold the solution, the cell stays empty instead of showing an id.
  const solution = useStores().solutionListStore.solutionsById.get(solutionId ?? '');
  if (!solution) return null;
  return (
    <>
      <View style={[styles.square, { backgroundColor: solution.logo_color }]} />
      <SmallFont numberOfLines={1} style={styles.cellText}>
        {solution.name}
      </SmallFont>
    </>
  );
});
