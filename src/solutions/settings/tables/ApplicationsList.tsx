/*
 * Shows the solution's tables in a sheet, active ones before hidden ones, with one search over
 * both. The outer component draws the frame and mounts the edit menu only for members who may
 * edit; the inner one joins, filters and splits the tables. Opening a table switches to it and
 * then leaves the sheet. Editing runs through the modal store, which the rows write to and the
 * menu beside the list depends on.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useTranslation } from '@/i18n/useTranslation';
import { watchScreen } from '@/navigation/watchScreen';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { withBusy } from '@/stores/withBusy';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useSearch } from '@/utils/useSearch';
import { useAddApplication } from '../../strip/useAddApplication';
import { useSwitchApplication } from '../../strip/useSwitchApplication';
import { ActiveApplications } from './ActiveApplications';
import { ApplicationRow } from './ApplicationRow';
import { ApplicationsListTitle } from './ApplicationsListTitle';
import { EditApplicationModal } from './EditApplicationModal';
import { findApplications } from './findApplications';

/**
 * Active and hidden tables count together: three active and two hidden ones reach the limit and
 * show the search field. With four in all it appears only while there is a query, so a search can
 * still be cleared if tables disappear during it.
 */
const SEARCH_FROM = 5;

const useStyles = makeStyles(({ colors }) => ({
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { flex: 1 },
  content: { paddingBottom: 24 },
}));

/** All tables of the solution: open, search, sort and edit them. */
export const ApplicationsList = observer(function ApplicationsList() {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { closeModal } = useStores().solutionCurrentModalStore;
  // Otherwise the menu would open again by itself with the right to edit, also in another solution.
  useEffect(() => {
    // Unmounting the menu below is not enough, because the store keeps its value when the
    // component goes.
    if (!canEditSolution) closeModal();
  }, [canEditSolution, closeModal]);
  // The solution's colour fills the outer view and shows only at the sheet's rounded top corners,
  // since the inner view covers the rest with its own background.
  const content = (
    <View style={{ flex: 1, backgroundColor: adaptiveSolutionColor }}>
      <View testID="applications-list" style={styles.sheet}>
        <Content canEdit={canEditSolution} />
        {canEditSolution ? <EditApplicationModal /> : null}
      </View>
    </View>
  );
  return <SheetLoadingIndicator>{content}</SheetLoadingIndicator>;
});

/**
 * The query lives in this component, so typing renders the list again but not the frame or the
 * edit menu beside it.
 */
const Content = observer(function Content({ canEdit }: { canEdit: boolean }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { solutionApplicationListStore } = useStores();
  const { solutionId, adaptiveSolutionColor } = useCurrentSolution();
  const switchApplication = useSwitchApplication();
  // The footer for adding a table is shown to members who may edit; this flag only disables it.
  const { addApplicationEnabled, onCreateApplication } = useAddApplication();
  // The scroll view and the sortable rows must get the same ref, so that dragging works on the
  // view that really scrolls.
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // The unfiltered list also decides about sorting further down: with six active tables and a
  // query that finds two, the lengths differ and sorting is off; a query that finds all six leaves
  // it on.
  const active = solutionApplicationListStore.orderedAppList(solutionId);
  const hidden = solutionApplicationListStore.orderedHiddenAppList(solutionId);
  const all = useMemo(() => [...active, ...hidden], [active, hidden]);
  const [found, query, setQuery, isEmpty] = useSearch(all, '', undefined, findApplications);
  // The result is split again by each table's own flag, so a query can empty one group and keep
  // the other. An empty group loses its title too, and the hidden group then drops its top margin
  // from 24 to 0.
  const shownActive = found.filter((item) => !item.hidden);
  const shownHidden = found.filter((item) => item.hidden);

  const open = (applicationId: string) =>
    withBusy(
      async () => {
        // This has to be taken before the wait. If the member leaves the sheet while the table is
        // loading, going back afterwards would close another screen. If switching throws, going
        // back is skipped as well.
        const isStillHere = watchScreen();
        await switchApplication(applicationId);
        if (isStillHere()) navigation.goBack();
      },
      { applicationId },
    );

  return (
    <>
      <ModalHeader
        title={t('solutions.edit.applications')}
        leftComponent="none"
        rightComponent="done"
        onClose={navigation.goBack}
      />
      {all.length >= SEARCH_FROM || query ? (
        <View style={styles.search}>
          <SearchInput
            value={query}
            onInputChange={setQuery}
            placeholder={t('solutions.edit.applications-search-hint')}
          />
        </View>
      ) : null}
      <Animated.ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {isEmpty ? <NoSearchResults isMarginTop /> : null}
        {shownActive.length > 0 ? (
          <>
            <ApplicationsListTitle title={t('solutions.edit.active-tables')} />
            <ActiveApplications
              applications={shownActive}
              // No sorting while the list is filtered, because the positions of the hidden tables would be
              // ambiguous.
              canSort={canEdit && shownActive.length === active.length}
              canEdit={canEdit}
              scroller={scroller}
              onOpen={(id) => void open(id)}
            />
          </>
        ) : null}
        {shownHidden.length > 0 ? (
          <>
            <ApplicationsListTitle
              title={t('solutions.edit.hidden-tables')}
              marginTop={shownActive.length > 0 ? 24 : 0}
            />
            <GrowingRows>
              {shownHidden.map((item) => (
                <ApplicationRow
                  key={item.id}
                  application={item}
                  canEdit={canEdit}
                  onOpen={(id) => void open(id)}
                />
              ))}
            </GrowingRows>
          </>
        ) : null}
      </Animated.ScrollView>
      {canEdit ? (
        <AddItemFooter
          title={t('solutions.edit.add-new-applications')}
          color={adaptiveSolutionColor}
          disabled={!addApplicationEnabled}
          onPress={() => void onCreateApplication()}
        />
      ) : null}
    </>
  );
});
