/*
 * Draws the member directory screen: a bar that names the current grouping, a search field on
 * demand, the list of members and a floating button for invitations. One call of useMembersFilter
 * holds the search text, the grouping and the opened sections; its result goes down to
 * MemberSections, so the bar, the field and the list work on the same state. The sections it
 * delivers are flattened by getRows into rows of three types, which FlashList draws. Choosing a
 * grouping or typing a search changes that state, and new sections and rows follow from it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { MemberDirectoryScreens } from '@/navigation/routes';
import { FlashList } from '@/platform/FlashList';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddNew, AddNewContainer } from '@/ui/buttons/floatingAddButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useModalState } from '@/ui/hooks/useModalState';
import { SearchIcon } from '@/ui/icons/icons';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { useOpenProfile } from '@/ui/members/useOpenProfile';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { HeaderWithFilter } from './HeaderWithFilter';
import { Member } from './Member';
import { MemberDirectorySection } from './MemberDirectorySection';
import { getGrouping, memberGroupings, type MemberSection } from './memberGroupings';
import { MembersFilterModal } from './MembersFilterModal';
import { SelectInviteMemberTypeModal } from './SelectInviteMemberTypeModal';
import { useMembersFilter } from './useMembersFilter';

const useStyles = makeStyles(({ colors, isTablet }) => {
  // The search field, the loading skeleton and the rows share this padding, so their edges line up
  // on phones and tablets alike.
  const side = isTablet ? 128 : 16;
  return {
    screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
    search: { paddingTop: 12, paddingHorizontal: side },
    loading: { paddingTop: 16, paddingHorizontal: side },
    searchButton: { marginRight: 16 },
    list: { flex: 1 },
    rows: { paddingTop: 12, paddingBottom: 96, paddingHorizontal: side },
    indented: { paddingLeft: 18 },
  };
});

/** In pixels, beyond the visible part. FlashList multiplies it while scrolling fast. */
const DRAW_DISTANCE = 100;
/** Rows that have scrolled away stay mounted for the next ones; the default has no limit. */
const MOST_SPARE_ROWS = 10;

/**
 * The type decides how a row is drawn and which rows may reuse each other's views. Keys must be
 * unique in the whole list, not just within a section.
 */
type Row =
  | { type: 'header'; key: string; section: string }
  | { type: 'member'; key: string; member: MemberModel }
  | { type: 'end'; key: string };

/** One flat list; closed sections have no rows. */
function getRows(sections: MemberSection[], openSections: ReadonlySet<string>, headers: string): Row[] {
  // The index of the section goes into each key, because neither id nor title is enough: by team,
  // a member of the second and third sections needs both "1-x" and "2-x", and two role sections
  // can both be titled "Guest".
  return sections.flatMap(({ section, data }, index): Row[] => {
    const members = data.map((member): Row => ({ type: 'member', key: `${index}-${member.id}`, member }));
    // Without headers nothing could be opened, so openSections is not asked. This matters for the
    // groupings with one untitled section, which counts as closed outside a search.
    if (headers === 'none') return members;
    const header: Row = { type: 'header', key: `${index}-header`, section };
    if (headers === 'plain') return [header, ...members];
    // A section of two members gives four rows when open (header, two members, end) and one when
    // closed. Openness is looked up by title, so sections with equal titles open and close
    // together.
    return openSections.has(section) ? [header, ...members, { type: 'end', key: `${index}-end` }] : [header];
  });
}

/** The screen with all members of the workspace. */
export const MemberDirectory = observer(function MemberDirectory() {
  const styles = useStyles();
  const { t } = useTranslation();
  // Call this once per screen: a second call would have its own search text and grouping, and
  // would load the members again.
  const directory = useMembersFilter();
  const { search, setSearch, selectedFilter } = directory;
  const [isFilterModalVisible, toggleFilterModal] = useModalState(false);
  // Kept apart from the search text, since the field is also shown while it is still empty.
  const [isSearching, setIsSearching] = useState(false);
  // The text is cleared on closing too; otherwise the list would stay filtered by a field that is
  // no longer visible.
  const showSearch = (isShown: boolean) => {
    setSearch('');
    setIsSearching(isShown);
  };
  useSearchButton(() => showSearch(!isSearching));
  const filterTitle = t(memberGroupings[selectedFilter].title);

  return (
    <KeyboardAvoidingView testID="member-directory" style={styles.screen}>
      <HeaderWithFilter
        filterText={t(
          `member-directory.${selectedFilter === 'all' ? 'filter-display' : 'filter-display-by'}`,
          {
            $itemName: filterTitle,
          },
        )}
        onPress={() => toggleFilterModal(true)}
      />
      {isSearching ? (
        <View style={styles.search}>
          <SearchInput
            isAutoFocus
            isCancelButton
            value={search}
            onInputChange={setSearch}
            onCancelPress={() => showSearch(false)}
            placeholder={t('member-directory.search-placeholder')}
          />
        </View>
      ) : null}
      <MemberSections directory={directory} />
      <InviteButton />
      <MembersFilterModal
        isVisible={isFilterModalVisible}
        currentFilter={selectedFilter}
        onFilterChange={directory.setFilter}
        onClose={() => toggleFilterModal(false)}
      />
      <OnboardingModal
        modalType={OnboardingModalTypes.MemberDirectory}
        title={t('member-directory.onboarding-title')}
        subtitle={t('member-directory.onboarding-subtitle')}
      />
    </KeyboardAvoidingView>
  );
});

/**
 * Puts the search button into the navigation header, which the navigator draws outside this
 * component's own tree.
 */
function useSearchButton(onPress: () => void) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { colors } = useTheme().currentTheme;
  // Without a dependency list this runs after each render, so the header gets the newest onPress.
  // With an empty list it would keep the first one, for which the search is still closed, and a
  // second press could not close it.
  useLayoutEffect(() =>
    navigation.setOptions({
      headerRight: () => (
        <Touchable
          testID="search-members"
          accessibilityLabel={t('member-directory.search-placeholder')}
          hitSlop={12}
          onPress={onPress}
          style={styles.searchButton}
        >
          <SearchIcon fill={colors.main.light} />
        </Touchable>
      ),
    }),
  );
}

/**
 * The checks below depend on their order: the list of found members is also empty after a failure
 * and during loading, so "not found" has to come last.
 */
const MemberSections = observer(function MemberSections({
  directory,
}: {
  directory: ReturnType<typeof useMembersFilter>;
}) {
  const styles = useStyles();
  const openProfile = useOpenProfile();
  const { sections, openSections, selectedFilter, toggleSection } = directory;
  const { headers } = getGrouping(selectedFilter);
  // Built again when a section is toggled or the members change, but not on other renders, so
  // FlashList keeps the same data array meanwhile.
  const rows = useMemo(() => getRows(sections, openSections, headers), [sections, openSections, headers]);

  // Set just when there are no members to show; if a later load fails, the old list stays on
  // screen.
  if (directory.hasFailed) return <LoadFailure onRetry={directory.retry} />;
  if (directory.isLoading) {
    return (
      <View style={styles.loading}>
        <RectangleSkeleton count={8} height={45} borderRadius={8} marginBottom={20} />
      </View>
    );
  }
  // An empty directory without a search text shows nothing here, as the message is about
  // searching.
  if (directory.isNotFound) return directory.search ? <NoSearchResults isMarginTop /> : null;
  return (
    <FlashList
      // A new list starts at the top.
      key={selectedFilter}
      testID="member-list"
      data={rows}
      keyExtractor={keyFromTop(({ key }) => key)}
      drawDistance={DRAW_DISTANCE}
      maxItemsInRecyclePool={MOST_SPARE_ROWS}
      getItemType={({ type }) => type}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.rows}
      renderItem={({ item }) => {
        // Closes an opened section with a line, which sets its last member apart from the next
        // header.
        if (item.type === 'end') return <HeaderDivider />;
        if (item.type === 'header') {
          return (
            <MemberDirectorySection
              section={item.section}
              isSectionOpened={openSections.has(item.section)}
              onPress={() => toggleSection(item.section)}
              shouldShowTime={selectedFilter === 'timezone'}
              shouldShowSectionToggle={headers === 'toggles'}
            />
          );
        }
        // Members are indented under headers that have an arrow. In the other groupings the style
        // is false, which React Native ignores.
        return (
          <View style={headers === 'toggles' && styles.indented}>
            <Member member={item.member} handleMemberPress={openProfile} shouldShowOnlineStatus />
          </View>
        );
      }}
    />
  );
});

/** Only for members who may invite. */
const InviteButton = observer(function InviteButton() {
  const { t } = useTranslation();
  const navigation = useNavigation<{ navigate: (name: string) => void }>();
  const { permissions } = useWorkspacePermissions();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const [isMenuVisible, setIsMenuVisible] = useModalState(false);
  // Has to stay below the hooks, which must run in the same order on each render, whether or not
  // the button is shown.
  if (!permissions.canInviteMember) return null;
  return (
    <>
      <AddNewContainer>
        <AddNew
          testID="invite-button"
          accessibilityLabel={t('member-directory.format-modal-title')}
          color={adaptiveSolutionColor || theme.colors.main.primary}
          onPress={() => setIsMenuVisible(true)}
        />
      </AddNewContainer>
      <SelectInviteMemberTypeModal
        isModalVisible={isMenuVisible}
        setModalVisible={setIsMenuVisible}
        onTeamCreated={() => navigation.navigate(MemberDirectoryScreens.manageTeams)}
      />
    </>
  );
});
