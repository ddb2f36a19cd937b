/*
 * Lists a dashboard's tabs in a sheet, with a search field once there are enough of them.
 * `DashboardTabsModal` supplies the frame and the way to close it, and `TabList` holds the query
 * and the rows. Choosing a row writes the id to the tabs store and then goes back; the sheet
 * passes no result, since the screen beneath follows the store.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isIOS } from '@/platform/device';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { ModalActionListItem } from '@/ui/lists/ModalActionListItem';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useSearch } from '@/utils/useSearch';

/** Fewer tabs have no search field. */
const MIN_TABS_TO_SEARCH = 5;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { gap: 8, paddingTop: 16, paddingBottom: 32 },
}));

/** The sheet that lists the tabs of a dashboard. */
export const DashboardTabsModal = observer(function DashboardTabsModal() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { goBack } = useNavigation();
  // `goBack` serves both the header's button and a chosen row, so the sheet closes in the same way
  // with or without a choice.
  const content = (
    <View style={styles.screen}>
      <ModalHeader
        hasTopBar={isIOS}
        title={t('dashboard.tabs.title')}
        leftComponent="none"
        rightComponent="done"
        onClose={goBack}
      />
      <TabList onChosen={goBack} />
    </View>
  );
  return <SheetLoadingIndicator>{content}</SheetLoadingIndicator>;
});

/**
 * A component of its own, so that typing a query or a change of the current tab re-renders the
 * list and leaves the header alone.
 */
const TabList = observer(function TabList({ onChosen }: { onChosen: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { dashboardTabsStore } = useStores();
  const { adaptiveSolutionColor, reportId } = useCurrentSolution();
  // The strip reads `orderedDashboardTabs` instead, so the order here need not match the one
  // there.
  const tabs = dashboardTabsStore.dashboardTabs(reportId);
  const [results, query, setQuery, isEmpty] = useSearch(tabs, '', 'name');
  // Five tabs bring up the field. The second condition covers a list that shrinks during a search:
  // if one of five tabs is deleted while a query is typed, the field stays, so the member can
  // still clear the query. Once it is empty, the field goes.
  const canSearch = tabs.length >= MIN_TABS_TO_SEARCH || query !== '';

  // Without the field the rows come straight from `tabs` and the empty-result view is ruled out,
  // so a dashboard with few tabs shows its list unfiltered.
  return (
    <>
      {canSearch ? (
        <View style={styles.search}>
          <SearchInput value={query} onInputChange={setQuery} placeholder={t('dashboard.tabs.search-hint')} />
        </View>
      ) : null}
      {canSearch && isEmpty ? (
        <NoSearchResults isMarginTop />
      ) : (
        <>
          <ThinDivider />
          <ScrollView
            role="radiogroup"
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
          >
            <GrowingRows>
              {(canSearch ? results : tabs).map(({ id, name }) => {
                // Read from the store while rendering, so the marked row follows the current tab
                // even if that changes while the sheet is open.
                const isActive = id === dashboardTabsStore.activeTabId;
                return (
                  <ModalActionListItem
                    key={id}
                    testID="dashboard-tab-row"
                    renderIcon={false}
                    isSelected={isActive}
                    item={{
                      title: name,
                      boldTitle: isActive,
                      activeColor: isActive ? adaptiveSolutionColor : undefined,
                      // Choosing the tab that is already current sets the same id again and simply
                      // closes the sheet.
                      onPress: () => {
                        dashboardTabsStore.setActiveTabId(id);
                        onChosen();
                      },
                    }}
                  />
                );
              })}
            </GrowingRows>
          </ScrollView>
        </>
      )}
    </>
  );
});
