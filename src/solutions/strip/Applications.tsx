import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type AnimatedRef, useAnimatedRef } from 'react-native-reanimated';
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
  const { solutionApplicationListStore } = useStores();
  const { solutionId, applicationId, currentApplication, adaptiveSolutionColor } = useCurrentSolution();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { addApplicationEnabled, onCreateApplication } = useAddApplication();
  const switchApplication = useLatest(useSwitchApplication());
  const row = useAnimatedRef<Animated.ScrollView>();
  const applications = solutionApplicationListStore.orderedAppList(solutionId);
  const noteWidth = useScrollToCurrent(applications, applicationId, (x) =>
    row.current?.scrollTo({ x, animated: true }),
  );
  const isLoaded = useIsLoaded();
  const renderName = useCallback(
    (application: Pick<AppListItemModel, 'id' | 'name'>) => (
      <ApplicationButton
        key={application.id}
        itemData={application}
        // A press would be lost when the sortable row replaces the button under it.
        isDisabled={canEditSolution && !isLoaded}
        onApplicationPress={(id) => void switchApplication.current(id)}
        onWidth={noteWidth}
      />
    ),
    [canEditSolution, isLoaded, noteWidth, switchApplication],
  );

  if (currentApplication.hidden) return renderName(currentApplication);
  if (!solutionApplicationListStore.dictionary.has(solutionId)) return <ApplicationsSkeleton />;

  return (
    <Animated.ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <View role="tablist" style={styles.names}>
        {canEditSolution && isLoaded ? (
          <SortableNames applications={applications} row={row} renderName={renderName} />
        ) : (
          applications.map(renderName)
        )}
      </View>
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

interface SortableNamesProps {
  applications: AppListItemModel[];
  row: AnimatedRef<Animated.ScrollView>;
  renderName(application: AppListItemModel): ReactElement;
}

function SortableNames({ applications, row, renderName }: SortableNamesProps) {
  const { orderKey, saveOrder } = useApplicationOrder();
  const save = useLatest(saveOrder);
  // Memoised, because it takes long to render and a switch to another application changes nothing in it.
  return useMemo(
    () => (
      <Sortable.Grid
        key={orderKey}
        rows={1}
        rowHeight={HEIGHT}
        data={applications}
        keyExtractor={(application) => application.id}
        scrollableRef={row}
        autoScrollDirection="horizontal"
        overDrag="horizontal"
        onDragEnd={({ fromIndex, toIndex, data }) => void save.current(fromIndex, toIndex, data)}
        renderItem={({ item }) => renderName(item)}
      />
    ),
    [orderKey, applications, row, save, renderName],
  );
}

/** True once the first records are on the screen, which the sortable row would delay. */
function useIsLoaded(): boolean {
  const { solutionStore } = useStores();
  const [isLoaded, setIsLoaded] = useState(false);
  // Not observed any more once it has been false.
  const isLoading = !isLoaded && solutionStore.isLoading;
  useEffect(() => {
    if (isLoading) return undefined;
    // The second frame comes once the first one has been painted.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setIsLoaded(true));
    });
    return () => cancelAnimationFrame(frame);
  }, [isLoading]);
  return isLoaded;
}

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
  names: { flexDirection: 'row' },
  add: { width: 44, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
