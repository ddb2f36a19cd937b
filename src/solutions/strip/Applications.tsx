import { observer } from 'mobx-react-lite';
import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { AppListItemModel } from '@/api/appListValidations';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLatest } from '@/utils/useLatest';
import { ApplicationButton } from './ApplicationButton';
import { ApplicationsSkeleton } from './ApplicationsSkeleton';
import { useAddApplication } from './useAddApplication';
import { useSortableNames } from './useSortableNames';
import { useSwitchApplication } from './useSwitchApplication';

const HEIGHT = 50;
const SCROLL_DELAY = 200;

/** The solution's applications as tabs, which members who may edit the solution can drag to reorder. */
export const Applications = observer(function Applications() {
  const { t } = useTranslation();
  const { solutionApplicationListStore } = useStores();
  const { solutionId, applicationId, currentApplication } = useCurrentSolution();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { addApplicationEnabled, onCreateApplication } = useAddApplication();
  const switchApplication = useLatest(useSwitchApplication());
  const [scroller, setScroller] = useState<ComponentRef<typeof ScrollView> | null>(null);
  const applications = solutionApplicationListStore.orderedAppList(solutionId);
  const noteWidth = useScrollToCurrent(applications, applicationId, (x) =>
    scroller?.scrollTo({ x, animated: true }),
  );
  const { SortableNames, isReplacing } = useSortableNames(canEditSolution);
  const renderName = useCallback(
    (application: Pick<AppListItemModel, 'id' | 'name'>) => (
      <ApplicationButton
        key={application.id}
        itemData={application}
        isDisabled={isReplacing}
        isSortable={canEditSolution}
        onApplicationPress={(id) => void switchApplication.current(id)}
        onWidth={noteWidth}
      />
    ),
    [canEditSolution, isReplacing, noteWidth, switchApplication],
  );

  if (currentApplication.hidden) return renderName(currentApplication);
  if (!solutionApplicationListStore.dictionary.has(solutionId)) return <ApplicationsSkeleton />;

  return (
    <ScrollView
      ref={setScroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <View role="tablist" style={styles.names}>
        {SortableNames && scroller ? (
          <SortableNames
            applications={applications}
            scroller={scroller}
            height={HEIGHT}
            renderName={renderName}
          />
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
            <AddIcon size={14} fill={solutionTextColor} />
          </View>
        </Touchable>
      ) : null}
    </ScrollView>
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
  names: { flexDirection: 'row' },
  add: { width: 44, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
