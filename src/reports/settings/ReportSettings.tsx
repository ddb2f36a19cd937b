/*
 * Decides which settings apply to the current report and draws them as a list. `useRows` combines
 * the route parameters, the stores and the traits of the view kind into row items, whose summaries
 * are made of field labels. `ReportSettings` puts these items below a header and adds a loader
 * while the report store is loading. Nothing is edited here: each press opens another sheet, which
 * changes the report.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import { ReportView } from '@/model/reports/ReportView';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { viewKindOf } from '@/model/reports/viewKinds';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { getChosenDateFields } from '@/report-engine/calendarFields';
import { useGroup } from '@/report-engine/useGroup';
import { ICON_SIZE } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { GroupIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { type ReportSettingsItem, ReportSettingsRender } from '@/ui/lists/ReportSettingsRender';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { filterMap } from '@/utils/lists';
import { getViewName } from '../header/getViewName';
import {
  ColumnsIcon,
  FieldDisplayIcon,
  FilterIcon,
  icons,
  LocationIcon,
  type ReportIcon,
  SortIcon,
  SpotlightIcon,
} from '../header/reportIcons';
import { useKanban } from '../kanban/useKanban';
import { useCloseWithView } from './useCloseWithView';
import { useLocation } from './useLocation';
import { useSettingsRoutes } from './useSettingsRoutes';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  list: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  divider: { width: 'auto', marginLeft: 40, marginVertical: 8 },
}));

/** The settings of the current report, each with a summary of its value; a press opens its editor. */
export const ReportSettings = observer(function ReportSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { reportStore } = useStores();
  // Runs as part of the observer's render, so MobX also tracks the observable values read in
  // there, and the summaries follow what the editors change.
  const rows = useRows();
  useCloseWithView(navigation.goBack);

  // The translated name is the key of a row, so no two visible rows may share one. The list stays
  // mounted while the loader is shown and thus keeps its scroll position.
  return (
    <View style={styles.screen}>
      <ModalHeader
        hasTopBar={isIOS}
        title={t('modals.report-settings')}
        leftComponent="none"
        rightComponent="done"
        onClose={navigation.goBack}
      />
      <ScrollView testID="Settings list" contentContainerStyle={styles.list}>
        {rows.map((item, index) => (
          <View key={item.name}>
            {index > 0 ? <ThinDivider style={styles.divider} /> : null}
            <ReportSettingsRender item={item} />
          </View>
        ))}
      </ScrollView>
      {reportStore.isLoading ? <SimpleLoader /> : null}
    </View>
  );
});

/**
 * Builds the rows in display order. A row that does not apply is false or undefined until the last
 * step removes it, which keeps the order and the conditions in one place.
 */
function useRows(): ReportSettingsItem[] {
  // A sheet opened without this parameter offers the view row; a view kind with `isFixed` hides it
  // regardless.
  const { shouldAllowViewChanges = true } = useParams('reportSettings');
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { applicationListStore, reportStore } = useStores();
  const {
    adaptiveSolutionColor,
    applicationId,
    currentApplication,
    currentReport,
    isDrillInMode,
    isScreenMode,
    reportId,
  } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const editors = useSettingsRoutes();
  const { locationFieldsAvailable, reportLocationField } = useLocation();
  const { kanbanField, swimlaneField } = useKanban();
  // `selected` may hold more rules than `maxCount`; the summary is cut to that number below.
  const { maxCount, selected } = useGroup();

  const view = reportStore.getReportView(reportId);
  // These traits decide on the rows for fields, view and groups, so a new kind of view is set up
  // in `viewKindOf` rather than here.
  const { hasFields, isFixed, offersGroups } = viewKindOf(view);
  // A calendar still lists sorting and filtering, but marks both as `comingSoon`.
  const isCalendar = view === ReportView.calendar;
  // A widget stores neither the columns of a board, nor the field of a map, nor the dates of a calendar.
  const viewWithSettings = isScreenMode ? view : undefined;
  // May be missing, hence the optional reads below: a setting without stored values gets an empty
  // summary instead of failing.
  const { state } = currentReport;
  // Looked up by slug. Stored settings can name a slug that is not in here, so the helpers below
  // have to cope with a missing field.
  const fields = applicationListStore.filterFieldsBySlug(applicationId);

  const draw = (Icon: ReportIcon): ReactNode => <Icon size={ICON_SIZE} fill={adaptiveSolutionColor} />;
  // Skips unknown slugs but keeps order and duplicates: for `status`, `gone`, `status`, where
  // `gone` has no field, it returns the label of `status` twice.
  const nameFields = (slugs: readonly string[]) =>
    filterMap(slugs, (slug) => fields[slug] && { title: fields[slug].label });
  // Leaves out hidden fields. Filters and spotlights use `nameFields` instead, so a condition on a
  // hidden field is still named.
  const nameShownFields = (slugs: readonly string[]) =>
    nameFields(slugs.filter((slug) => !fields[slug]?.params.hidden));
  // Sort rules also carry a direction, which the summary shows next to the label.
  const nameRules = (rules: readonly SortRuleModel[]) =>
    filterMap(rules, ({ field, direction }) => {
      // A rule whose field no longer resolves has no title and is dropped from the summary, though
      // it remains in the stored state.
      const title = fields[field]?.label;
      return title && { title, isAscending: direction === SortDirection.asc };
    });
  // Takes the place of a summary when the table lacks the field that the setting needs. The row
  // can still be pressed.
  const error = (title: string) => [{ title, titleColor: colors.main.error }];

  // Conditions can be nested in groups; the summary needs them as one flat list.
  const conditions = getUnwrappedGroupConditions(state?.filterWindow?.new_filters?.conditions ?? []);
  const spotlights = state?.spotlightWindow?.spotlights ?? [];
  // With a `maxCount` of 1 and two rules, only the first is summarized. Unlike a sort rule, a
  // level without a field stays in the list, with an empty title.
  const groups = selected.slice(0, maxCount).map(({ field, activeRule }) => ({
    title: field?.label ?? '',
    isAscending: activeRule?.value === SortDirection.asc,
  }));
  // Gives `Status & Owner` for a board with both fields and just `Status` without a swimlane. It
  // is used only when there is a kanban field; otherwise the row shows an error.
  const columns = filterMap([kanbanField, swimlaneField], (field) => field?.label).join(' & ');

  // The map, kanban and calendar rows compare with `viewWithSettings`, which is undefined outside
  // screen mode, so a widget gets none of the three. Sorting and spotlight are present for every
  // view, while filtering is left out in drill-in mode.
  const rows: (ReportSettingsItem | false | undefined)[] = [
    shouldAllowViewChanges &&
      !isFixed && {
        name: t('solutions.edit.view'),
        icon: draw(icons[view] ?? icons.grid),
        selectedParam: getViewName(view, t),
        onPress: () => openSheet(SolutionScreens.viewTabs),
      },
    viewWithSettings === ReportView.map && {
      name: t('location.header'),
      icon: draw(LocationIcon),
      selectedParam: reportLocationField?.label,
      descriptionItems: locationFieldsAvailable ? undefined : error(t('location.no-field')),
      onPress: () => openSheet(SolutionScreens.location),
    },
    viewWithSettings === ReportView.kanban && {
      name: t('kanban-column.header-title'),
      icon: draw(ColumnsIcon),
      descriptionItems: kanbanField
        ? [{ title: columns }]
        : error(t('kanban-column.modals.no-fields-available.title')),
      onPress: () => openSheet(SolutionScreens.column),
    },
    hasFields && {
      name: t('toolbar.fields'),
      icon: draw(FieldDisplayIcon),
      descriptionItems: nameShownFields(state?.fieldsWindow?.visibleFields ?? []),
      onPress: () => editors.openFieldsToDisplay(true),
    },
    viewWithSettings === ReportView.calendar && {
      name: t('toolbar.by-date'),
      icon: draw(icons.calendar),
      descriptionItems: nameShownFields(
        getChosenDateFields(currentApplication.structure, state?.calendarFieldsWindow?.fields).map(
          ({ slug }) => slug,
        ),
      ),
      onPress: () => openSheet(ModalScreens.dateFieldChooseModal),
    },
    {
      name: t('toolbar.sort'),
      icon: draw(SortIcon),
      descriptionItems: nameRules(state?.sortWindow?.sort ?? []),
      comingSoon: isCalendar,
      onPress: editors.openSort,
    },
    !isDrillInMode && {
      name: t('toolbar.filter'),
      icon: draw(FilterIcon),
      descriptionItems: nameFields(conditions.map(({ field }) => field)),
      comingSoon: isCalendar,
      onPress: editors.openFilter,
    },
    offersGroups && {
      name: t('toolbar.group'),
      icon: draw(GroupIcon),
      descriptionItems: groups,
      onPress: editors.openGroup,
    },
    {
      name: t('toolbar.spotlight'),
      icon: draw(SpotlightIcon),
      descriptionItems: nameFields(
        spotlights.flatMap(({ filter }) => filter.fields.map(({ field }) => field)),
      ),
      onPress: () => openSheet(SolutionScreens.spotlight),
    },
  ];
  // Removing the gaps here lets the list count visible rows only: the first one has index 0 and
  // gets no divider, whichever setting it is.
  return filterMap(rows, (row) => row);
}
