/*
 * Builds the horizontally scrolling toolbar of tablets, in which the view kind decides which pills
 * appear. The pills that show a setting read their own part of the current report's state, or a
 * hook that does so, and turn it into a count, a label or a size. The fields, sort, filter and
 * group pills open their editors through useSettingsRoutes, which takes a snapshot first; the
 * others open a sheet directly, except the find pill, which switches a flag in a store. Each pill
 * observes its own data, so a changed setting need not redraw the whole toolbar.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet } from 'react-native';
import { CardSizeEnum, RowSizeEnum, rowSizeMetrics } from '@/fields/layoutSizes';
import { useTranslation } from '@/i18n/useTranslation';
import { asLabel } from '@/i18n/writing';
import { Colors } from '@/model/colors/Colors';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import { ReportView } from '@/model/reports/ReportView';
import { viewKindOf } from '@/model/reports/viewKinds';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { getChosenDateFields } from '@/report-engine/calendarFields';
import { availableViewControls, hasField } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { GroupIcon, SearchIcon } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useTheme } from '@/ui/theme/useTheme';
import { useKanban } from '../kanban/useKanban';
import { useLocation } from '../settings/useLocation';
import { useSettingsRoutes } from '../settings/useSettingsRoutes';
import { ErroredPanelButton, PanelButton } from './PanelButton';
import {
  CardSizeIcon,
  ColumnsIcon,
  FieldDisplayIcon,
  FilterIcon,
  icons,
  LocationIcon,
  type ReportIcon,
  RowSizeIcon,
  SortIcon,
  SpotlightIcon,
} from './reportIcons';
import { useCloseFind } from './useCloseFind';
import { ViewTypeButton } from './ViewTypeButton';

/**
 * A ScrollView grows by default. With flexGrow 0 the toolbar stays as high as its content, 52, and
 * leaves the rest of the height to the records.
 */
const styles = StyleSheet.create({
  toolbar: { flexGrow: 0 },
  pills: { alignItems: 'center', gap: 12, height: 52, paddingHorizontal: 16 },
});

/** The toolbar of tablets: one pill per report setting, which shows its current value. */
export const TabletHeader = observer(function TabletHeader() {
  const { reportStore } = useStores();
  const { adaptiveSolutionColor, reportId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const view = reportStore.getReportView(reportId);
  // These flags belong to the view kind, so a kind gains or loses such a pill in viewKindOf. The
  // pills of a single kind, and the disabled sort and filter of the calendar, are decided by
  // comparing the view below.
  const { hasCards, hasFields, hasRows, offersGroups } = viewKindOf(view);
  return (
    <ScrollView
      testID="toolbar"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.toolbar}
      contentContainerStyle={styles.pills}
    >
      <ViewTypeButton
        currentReport={view}
        activeColor={adaptiveSolutionColor}
        onPress={() => openSheet(SolutionScreens.viewTabs)}
      />
      {view === ReportView.kanban ? <ColumnPill /> : null}
      {view === ReportView.map ? <LocationPill /> : null}
      {hasFields ? <FieldsPill /> : null}
      {view === ReportView.calendar ? <CalendarFieldsPill /> : null}
      <SortPill isDisabled={view === ReportView.calendar} />
      <FilterPill isDisabled={view === ReportView.calendar} />
      {offersGroups ? <GroupPill view={view} /> : null}
      <SpotlightPill />
      {hasCards ? <CardSizePill /> : null}
      {hasRows ? <RowSizePill /> : null}
      <FindPill />
    </ScrollView>
  );
});

/** In the solution's colour while the setting is in effect. */
const PillPicture = observer(function PillPicture({
  icon: Icon,
  isActive,
}: {
  /**
   * The component itself, not an element, because size and colour are set here.
   */
  icon: ReportIcon;
  isActive: boolean;
}) {
  const { adaptiveSolutionColor } = useCurrentSolution();
  return <Icon size={18} fill={isActive ? adaptiveSolutionColor : Colors.custom6} />;
});

/**
 * Stays active whatever is chosen, and shows field labels instead of a count. Without a kanban or
 * swimlane field the label concerned is undefined.
 */
const ColumnPill = observer(function ColumnPill() {
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { kanbanField, swimlaneField } = useKanban();
  return (
    <PanelButton
      title={t('toolbar.column')}
      isActive
      useBadge={false}
      activeValue={kanbanField?.label}
      swimlaneField={swimlaneField?.label}
      onPress={() => openSheet(ModalScreens.kanbanColumn)}
    >
      <PillPicture icon={ColumnsIcon} isActive />
    </PanelButton>
  );
});

/**
 * Shows two conditions separately: the title tells whether there are location fields to choose
 * from, the icon whether one is chosen. With fields available but none chosen, the title stays the
 * usual one while the icon takes the error colour.
 */
const LocationPill = observer(function LocationPill() {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const openSheet = useOpenSheet();
  const { reportLocationField, locationFieldsAvailable } = useLocation();
  return (
    <ErroredPanelButton
      title={locationFieldsAvailable ? t('toolbar.location') : t('location.no-field')}
      isActive
      useBadge={false}
      disableColor={Colors.dwPink}
      activeValue={reportLocationField?.label}
      onPress={() => openSheet(SolutionScreens.location)}
    >
      {reportLocationField ? (
        <PillPicture icon={LocationIcon} isActive />
      ) : (
        <LocationIcon size={18} fill={colors.main.error} />
      )}
    </ErroredPanelButton>
  );
});

const FieldsPill = observer(function FieldsPill() {
  const { t } = useTranslation();
  const { applicationId, currentReport } = useCurrentSolution();
  const { openFieldsToDisplay } = useSettingsRoutes();
  // The platform keeps the names of deleted fields.
  const { visibleFields = [] } = currentReport.state?.fieldsWindow ?? {};
  // Deleted fields must not be counted: with three stored names, one of them of a deleted field,
  // the pill shows 2. At 0 it is inactive.
  const count = visibleFields.filter((slug) => hasField(applicationId, slug)).length;
  return (
    <PanelButton
      title={t('toolbar.fields')}
      isActive={count > 0}
      activeValue={count}
      onPress={() => openFieldsToDisplay()}
    >
      <PillPicture icon={FieldDisplayIcon} isActive={count > 0} />
    </PanelButton>
  );
});

/**
 * A single date field is named in the title and has no count; several are only counted. With one
 * field "Due" the title ends in "Due" and activeValue is undefined; with three, the title has no
 * name and activeValue is 3; with none, both are missing and the pill is inactive.
 */
const CalendarFieldsPill = observer(function CalendarFieldsPill() {
  const { t } = useTranslation();
  const { currentApplication, currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  // Undefined when the report has no calendar settings. It is passed on as it is, and
  // getChosenDateFields settles with the table's structure which fields that means.
  const entries = currentReport.state?.calendarFieldsWindow?.fields;
  const fields = getChosenDateFields(currentApplication.structure, entries);
  const label = fields.length === 1 ? fields[0]?.label : undefined;
  return (
    <PanelButton
      title={`${asLabel(t('toolbar.by'))} ${label ?? ''}`}
      isActive={fields.length > 0}
      activeValue={fields.length > 1 ? fields.length : undefined}
      onPress={() => openSheet(ModalScreens.dateFieldChooseModal)}
    >
      <PillPicture icon={icons.calendar} isActive={fields.length > 0} />
    </PanelButton>
  );
});

const SortPill = observer(function SortPill({ isDisabled }: { isDisabled: boolean }) {
  const { t } = useTranslation();
  const { applicationId, currentReport } = useCurrentSolution();
  const { openSort } = useSettingsRoutes();
  // A report without a sort window counts as having no rules and no custom sort.
  const { sort = [], customSortEnabled = false } = currentReport.state?.sortWindow ?? {};
  const count = availableViewControls(applicationId, sort).length;
  // A custom sort is in effect even without countable rules: with a count of 0 and the flag set,
  // the pill is active. The flag also turns the badge off, whatever the count.
  const isActive = count > 0 || customSortEnabled;
  return (
    <PanelButton
      title={t('toolbar.sort')}
      disabled={isDisabled}
      isActive={isActive}
      activeValue={count}
      useBadge={!customSortEnabled}
      onPress={openSort}
    >
      <PillPicture icon={SortIcon} isActive={isActive} />
    </PanelButton>
  );
});

const FilterPill = observer(function FilterPill({ isDisabled }: { isDisabled: boolean }) {
  const { t } = useTranslation();
  const { applicationId, currentReport } = useCurrentSolution();
  const { openFilter } = useSettingsRoutes();
  const { conditions = [] } = currentReport.state?.filterWindow?.new_filters ?? {};
  // Conditions are taken out of their groups before counting, so the number is one of conditions
  // and not of groups.
  const count = availableViewControls(applicationId, getUnwrappedGroupConditions(conditions)).length;
  return (
    <PanelButton
      title={t('toolbar.filter')}
      disabled={isDisabled}
      isActive={count > 0}
      activeValue={count}
      onPress={openFilter}
    >
      <PillPicture icon={FilterIcon} isActive={count > 0} />
    </PanelButton>
  );
});

const GroupPill = observer(function GroupPill({ view }: { view: ReportView }) {
  const { t } = useTranslation();
  const { applicationId, currentReport } = useCurrentSolution();
  const { openGroup } = useSettingsRoutes();
  const rules = availableViewControls(applicationId, currentReport.state?.groupbyWindow?.group ?? []);
  // The report may hold more rules than this view kind can use. With three available rules and a
  // maxGroups of 1, the pill shows 1.
  const count = Math.min(rules.length, viewKindOf(view).maxGroups);
  return (
    <PanelButton title={t('toolbar.group')} isActive={count > 0} activeValue={count} onPress={openGroup}>
      <PillPicture icon={GroupIcon} isActive={count > 0} />
    </PanelButton>
  );
});

const SpotlightPill = observer(function SpotlightPill() {
  const { t } = useTranslation();
  const { applicationId, currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  // A spotlight counts once if at least one field of its filter is available, however many it has.
  // Three spotlights with 2, 1 and 0 available fields give 2.
  const rules = (currentReport.state?.spotlightWindow?.spotlights ?? []).filter(
    ({ filter }) => availableViewControls(applicationId, filter.fields).length > 0,
  );
  return (
    <PanelButton
      title={t('toolbar.spotlight')}
      isActive={rules.length > 0}
      activeValue={rules.length}
      onPress={() => openSheet(SolutionScreens.spotlight)}
    >
      <PillPicture icon={SpotlightIcon} isActive={rules.length > 0} />
    </PanelButton>
  );
});

const CardSizePill = observer(function CardSizePill() {
  const { t } = useTranslation();
  const { currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  // Without a stored size the pill shows small, so it has a value in either case and is always
  // active. The stored value itself is displayed in capitals, not a translation of it.
  const size = currentReport.state?.cardSizeWindow?.size ?? CardSizeEnum.small;
  return (
    <PanelButton
      title={t('toolbar.card-size')}
      isActive
      activeValue={size.toUpperCase()}
      onPress={() => openSheet(ModalScreens.cardSizeModal)}
    >
      <PillPicture icon={CardSizeIcon} isActive />
    </PanelButton>
  );
});

const RowSizePill = observer(function RowSizePill() {
  const { t } = useTranslation();
  const { currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  // Without a stored size, auto applies. The size is the key into rowSizeMetrics, so a new row
  // size needs an entry there to show a value.
  const size = currentReport.state?.rowSizeWindow?.size ?? RowSizeEnum.auto;
  return (
    <PanelButton
      title={t('toolbar.row-size')}
      isActive
      activeValue={rowSizeMetrics[size]}
      onPress={() => openSheet(ModalScreens.rowSizeModal)}
    >
      <PillPicture icon={RowSizeIcon} isActive />
    </PanelButton>
  );
});

/**
 * Opening only sets the flag of this report. Closing goes through useCloseFind, because the query
 * and the highlighted fields have to be cleared as well.
 */
const FindPill = observer(function FindPill() {
  const { t } = useTranslation();
  const { findRecordStore } = useStores();
  const { reportId } = useCurrentSolution();
  const closeFind = useCloseFind();
  const isOpen = findRecordStore.getIsFindOpened(reportId);
  // Starts with the current state, so that a search bar already open when the toolbar mounts is
  // not animated.
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    // Only the change from closed to open is animated here; useCloseFind configures the animation
    // of closing itself.
    if (isOpen && !wasOpen.current) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // Must follow the comparison: set earlier, it would equal isOpen and no opening would be
    // noticed.
    wasOpen.current = isOpen;
  }, [isOpen]);
  return (
    <PanelButton
      title={t('toolbar.find')}
      onPress={() => (isOpen ? closeFind() : findRecordStore.setIsFindOpened(reportId, true))}
    >
      <SearchIcon size={18} fill={Colors.custom6} />
    </PanelButton>
  );
});
