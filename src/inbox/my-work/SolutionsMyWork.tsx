import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { linkingType } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { FlashList } from '@/platform/FlashList';
import { useStores } from '@/stores/useStores';
import { AddNew, AddNewContainer } from '@/ui/buttons/floatingAddButton';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { Illustration } from '@/ui/icons/illustrations';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { UnderlinedTabs } from '@/ui/navigation/UnderlinedTabs';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { groundColor } from '@/ui/theme/groundColor';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { MyWorkHeader } from './MyWorkHeader';
import { MyWorkItem } from './MyWorkItem';
import { SectionHeader } from './SectionHeader';
import { useLoadMyWork } from './useLoadMyWork';
import { useMyWork } from './useMyWork';
import { getColumnWidth } from './workLooks';

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: groundColor(theme) },
  content: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center' },
  table: {
    flexGrow: 1,
    flexDirection: 'column',
    width: [
      MyWorkHeaderTypes.none,
      MyWorkHeaderTypes.priority,
      MyWorkHeaderTypes.status,
      MyWorkHeaderTypes.dueDate,
      MyWorkHeaderTypes.relatesTo,
    ].reduce((width, column) => width + getColumnWidth(column, theme.isTablet), 0),
    minWidth: '100%',
  },
  list: { flex: 1 },
  // The last row can be scrolled above the floating button.
  rows: { paddingBottom: 96 },
}));

/** The tab "My Work": everything that is assigned to the member. */
export const SolutionsMyWork = observer(function SolutionsMyWork() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const touchLabel = { 'sentry-label': 'CreateMyWorkButton' };
  return (
    <View testID="my-work" style={styles.screen}>
      <MyWorkAssignmentView />
      <MyWorkTable />
      <AddNewContainer>
        <AddNew
          testID="my-work-add"
          accessibilityLabel={t('my-work.task-modal.create')}
          {...touchLabel}
          color={colors.main.primary}
          onPress={() => navigate(ModalScreens.myWorkTaskModal, { isCreate: true })}
        />
      </AddNewContainer>
      <OnboardingModal
        modalType={OnboardingModalTypes.MyWork}
        title={t('solutions-my-work.onboarding-title')}
        subtitle={t('solutions-my-work.onboarding-subtitle')}
        learnMoreLink={linkingType.helpMyWork}
      />
    </View>
  );
});

const MyWorkAssignmentView = observer(function MyWorkAssignmentView() {
  const { t } = useTranslation();
  const { myWorkSettingsStore } = useStores();
  const suffix = useIsTablet() ? '' : '-mobile';
  return (
    <UnderlinedTabs
      tabs={Object.values(MyWorkAssignment).map((key) => ({
        key,
        title: t(`my-work.assignment.${key}${suffix}`),
      }))}
      selected={myWorkSettingsStore.myWorkAssignment}
      onPress={myWorkSettingsStore.setMyWorkAssignments}
    />
  );
});

const MyWorkTable = observer(function MyWorkTable() {
  const styles = useStyles();
  const { isLoading, hasFailed, retry } = useLoadMyWork();
  const { rows, settings, toggleSection } = useMyWork();

  // Changes by others must not move the list, so only these changes scroll it back to its start.
  const arrangement = [settings.type, settings.group_by, settings.sort.field, settings.sort.direction].join(
    ' ',
  );
  const table = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => table.current?.scrollTo({ x: 0, animated: true }), [arrangement]);

  if (rows.length === 0 && hasFailed) {
    return (
      <View style={styles.failure}>
        <LoadFailure onRetry={retry} />
      </View>
    );
  }
  if (rows.length === 0 && !isLoading) return <NoMyWorkFound />;
  return (
    <View style={styles.content}>
      <ScrollView
        ref={table}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.content}
        contentContainerStyle={styles.table}
      >
        <MyWorkHeader settings={settings} />
        <FlashList
          key={arrangement}
          testID="my-work-list"
          data={rows}
          keyExtractor={keyFromTop(({ key }) => key)}
          getItemType={(row) => ('item' in row ? 'item' : 'section')}
          style={styles.list}
          contentContainerStyle={styles.rows}
          renderItem={({ item: row }) =>
            'item' in row ? (
              <MyWorkItem item={row.item} />
            ) : (
              <SectionHeader
                groupBy={settings.group_by}
                group={row.group}
                count={row.count}
                isExpanded={row.isExpanded}
                onPress={() => toggleSection(row.key)}
              />
            )
          }
        />
      </ScrollView>
      {rows.length === 0 ? <SimpleLoader /> : null}
    </View>
  );
});

const NoMyWorkFound = observer(function NoMyWorkFound() {
  const { t } = useTranslation();
  const isOpenTab = useStores().myWorkSettingsStore.myWorkAssignment === MyWorkAssignment.open;
  return (
    <EmptyListPlaceholder
      withPadding
      image={<Illustration sign={isOpenTab ? 'check' : 'template'} size={isOpenTab ? undefined : 160} />}
      title={t('my-work.no-assignments')}
      subtitle={t(isOpenTab ? 'my-work.no-work.all-description' : 'my-work.no-work.close-description')}
      learnMoreLink={linkingType.helpMyWork}
    />
  );
});
