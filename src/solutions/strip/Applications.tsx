import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import type { AppListItemModel } from '@/api/appListValidations';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { useLatest } from '@/utils/useLatest';
import { useApplicationOrder } from '../useApplicationOrder';
import { ApplicationButton } from './ApplicationButton';
import { ApplicationsSkeleton } from './ApplicationsSkeleton';
import { useAddApplication } from './useAddApplication';
import { useSwitchApplication } from './useSwitchApplication';

const HEIGHT = 50;
const SCROLL_DELAY = 200;

/** The solution's applications as tabs, which members who may edit the solution can drag to reorder. */
export const Applications = observer(function Applications() {
  const { t } = useTranslation();
  const { solutionApplicationListStore, solutionStore } = useStores();
  const { solutionId, applicationId, currentApplication, adaptiveSolutionColor } = useCurrentSolution();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { addApplicationEnabled, onCreateApplication } = useAddApplication();
  const { orderKey, saveOrder } = useApplicationOrder();
  const switchApplication = useSwitchApplication();
  const row = useAnimatedRef<Animated.ScrollView>();
  const applications = solutionApplicationListStore.orderedAppList(solutionId);
  const noteWidth = useScrollToCurrent(applications, applicationId, (x) =>
    row.current?.scrollTo({ x, animated: true }),
  );

  const isDisabled = solutionStore.isLoading;
  if (currentApplication.hidden) {
    return (
      <ApplicationButton
        itemData={currentApplication}
        isActive
        isDisabled={isDisabled}
        color={adaptiveSolutionColor}
        onApplicationPress={switchApplication}
      />
    );
  }
  if (!solutionApplicationListStore.dictionary.has(solutionId)) return <ApplicationsSkeleton />;

  return (
    <Animated.ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <Sortable.Grid
        key={orderKey}
        rows={1}
        rowHeight={HEIGHT}
        data={applications}
        keyExtractor={(application) => application.id}
        sortEnabled={canEditSolution && !isDisabled}
        scrollableRef={row}
        autoScrollDirection="horizontal"
        overDrag="horizontal"
        onDragEnd={({ fromIndex, toIndex, data }) => void saveOrder(fromIndex, toIndex, data)}
        renderItem={({ item }) => (
          <ApplicationButton
            itemData={item}
            isActive={item.id === applicationId}
            isDisabled={isDisabled}
            color={adaptiveSolutionColor}
            onApplicationPress={switchApplication}
            onWidth={noteWidth}
          />
        )}
      />
      {canEditSolution ? (
        <Touchable
          testID="add-application-icon"
          accessibilityLabel={t('solutions.edit.add-new-applications')}
          onPress={() => void onCreateApplication()}
          style={styles.add}
        >
          <View style={{ opacity: addApplicationEnabled ? 1 : 0.2 }}>
            <AddIcon size={14} fill={adaptiveSolutionColor} />
          </View>
        </Touchable>
      ) : null}
    </Animated.ScrollView>
  );
});

/** Scrolls to the current application. */
function useScrollToCurrent(
  applications: AppListItemModel[],
  applicationId: string,
  scrollTo: (x: number) => void,
) {
  const widths = useRef(new Map<string, number>());
  const scroll = useLatest(scrollTo);

  useEffect(() => {
    const index = applications.findIndex((application) => application.id === applicationId);
    if (index < 0) return;
    const timer = setTimeout(() => {
      const before = applications.slice(0, index);
      scroll.current(before.reduce((sum, { id }) => sum + (widths.current.get(id) ?? 0), 0));
    }, SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [applications, applicationId, scroll]);

  return useCallback((id: string, width: number) => void widths.current.set(id, width), []);
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingRight: 8 },
  add: { width: 44, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
