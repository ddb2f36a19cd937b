/*
 * Shows the dashboard's tabs as a horizontal strip that keeps the current one in view, beside a
 * button that opens the full list in a sheet. The current tab lives in the tabs store: a press
 * writes its id there, and the strip re-renders from that value, so a choice made in the sheet
 * moves the strip as well. `useScrollToActive` joins two events that may come in either order, the
 * change of the current tab and the measuring of the tabs.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useCallback, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { MenuIcon } from '@/ui/icons/icons';
import { StripFade } from '@/ui/navigation/StripFade';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DashboardTabItem } from './DashboardTabItem';

const FADE_WIDTH = 8;
/** How much of the tab before the current one stays visible. */
const TAB_PEEK = 32;

const useStyles = makeStyles(({ colors }) => ({
  strip: {
    zIndex: 1,
    flexDirection: 'row',
    backgroundColor: colors.container.tab,
    boxShadow: `0px 2px 4px ${withAlpha(colors.main.dark, 0.08)}`,
  },
  menu: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  tabs: { flex: 1 },
}));

/** The tabs of the current dashboard, and a button that lists them in a sheet. */
export const DashboardTabs = observer(function DashboardTabs() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { dashboardTabsStore, solutionStore } = useStores();
  const { reportId } = useCurrentSolution();
  const { adaptiveSolutionColor, solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  // The functions are taken off the store and called on their own, so they must work without being
  // called as its methods.
  const { activeTabId, enabled, orderedDashboardTabs, setActiveTabId } = dashboardTabsStore;
  const tabs = orderedDashboardTabs(reportId);
  // Called before the early return below, as hooks must run on each render even when no strip is
  // shown.
  const { scroller, handleLayout } = useScrollToActive(activeTabId);

  if (solutionStore.isLoading || !enabled(reportId) || tabs.length === 0) return null;
  return (
    <View style={styles.strip}>
      <Touchable
        testID="dashboard-tabs-menu"
        accessibilityLabel={t('dashboard.tabs.title')}
        onPress={() => openSheet(ModalScreens.dashboardTabsModal)}
        style={styles.menu}
      >
        <MenuIcon fill={solutionTextColor} />
      </Touchable>
      <View style={styles.tabs}>
        <ScrollView ref={scroller} horizontal role="tablist" showsHorizontalScrollIndicator={false}>
          {tabs.map(({ id, name }) => (
            <DashboardTabItem
              key={id}
              tabId={id}
              tabName={name}
              color={adaptiveSolutionColor}
              isActive={id === activeTabId}
              onPress={setActiveTabId}
              onLayout={handleLayout}
            />
          ))}
        </ScrollView>
        <StripFade side="left" width={FADE_WIDTH} />
        <StripFade side="right" width={FADE_WIDTH} />
      </View>
    </View>
  );
});

/** Scrolls to the current tab when another one is chosen, and when it moves. */
function useScrollToActive(activeTabId: string | null) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Measured positions by tab id. They sit in a ref because nothing drawn depends on them, so
  // storing one needs no new render.
  const places = useRef(new Map<string, LayoutRectangle>());
  // Mirrors the current id, so that `handleLayout` can compare with it and still remain the same
  // function when the tab changes.
  const active = useRef(activeTabId);

  const scrollToActive = useCallback(() => {
    const place = places.current.get(active.current ?? '');
    // A tab that isn't measured yet has no place, and nothing happens until its layout arrives. A
    // tab at x = 200 scrolls to 168, which leaves 32 points of the previous one in sight; the
    // first tab, at 0, would give -32 and is held at 0.
    if (place) scroller.current?.scrollTo({ x: Math.max(0, place.x - TAB_PEEK), animated: true });
  }, []);
  useEffect(() => {
    // Has to come before the scroll, which reads the id from this ref and would otherwise go to
    // the previous tab.
    active.current = activeTabId;
    scrollToActive();
  }, [activeTabId, scrollToActive]);

  const handleLayout = useCallback(
    (tabId: string, { nativeEvent }: LayoutChangeEvent) => {
      // Stored before the check below, so that the scroll uses the new position. This path serves
      // the first layout, when the effect may have found no place, and later shifts, such as a
      // renamed tab pushing the current one along.
      places.current.set(tabId, nativeEvent.layout);
      if (tabId === active.current) scrollToActive();
    },
    [scrollToActive],
  );
  return { scroller, handleLayout };
}
