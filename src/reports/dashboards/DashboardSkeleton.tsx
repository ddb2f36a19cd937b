import { StyleSheet, View } from 'react-native';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { DASHBOARD_CONTAINER_HEIGHT, DEFAULT_INDENT } from './dashboardSizes';

const SKELETON_TAB_COUNT = 3;
const SKELETON_TAB_INDENT = 8;
const SKELETON_RECTANGLE_BORDER_RADIUS = 12;

const SMALL = DASHBOARD_CONTAINER_HEIGHT.S + 12;
const MEDIUM = DASHBOARD_CONTAINER_HEIGHT.M;
const PHONE_SIZES = [SMALL, MEDIUM, SMALL, MEDIUM, MEDIUM, SMALL];
const TABLET_SIZES = PHONE_SIZES.map(() => MEDIUM);

const styles = StyleSheet.create({
  skeleton: { flex: 1, overflow: 'hidden' },
  tabs: {
    flexDirection: 'row',
    gap: SKELETON_TAB_INDENT,
    marginHorizontal: DEFAULT_INDENT,
    marginBottom: 16,
  },
  tab: { flex: 1 },
  widgets: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: 20,
    paddingHorizontal: DEFAULT_INDENT / 2,
  },
  widget: { paddingHorizontal: DEFAULT_INDENT / 2 },
});

/** Placeholders for a dashboard that is loading. */
export function DashboardSkeleton({ shouldDisplayTabs = false }: { shouldDisplayTabs?: boolean }) {
  const isTablet = useIsTablet();
  const heights = isTablet ? TABLET_SIZES : PHONE_SIZES;
  return (
    <View testID="dashboard-skeleton" aria-busy style={styles.skeleton}>
      {shouldDisplayTabs ? (
        <View style={styles.tabs}>
          {Array.from({ length: SKELETON_TAB_COUNT }, (_, index) => (
            <View key={index} style={styles.tab}>
              <RectangleSkeleton count={1} height={25} marginBottom={0} />
            </View>
          ))}
        </View>
      ) : null}
      <View style={styles.widgets}>
        {heights.map((height, index) => (
          <View key={index} style={[styles.widget, { width: isTablet && index % 3 > 0 ? '50%' : '100%' }]}>
            <RectangleSkeleton count={1} height={height} borderRadius={SKELETON_RECTANGLE_BORDER_RADIUS} />
          </View>
        ))}
      </View>
    </View>
  );
}
