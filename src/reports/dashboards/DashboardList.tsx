import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import { useStores } from '@/stores/useStores';
import { DEFAULT_INDENT } from './dashboardSizes';
import { EmptyDashboardList } from './EmptyDashboardList';
import { DashboardFooter } from './footer/DashboardFooter';
import { useWidgetPagination } from './useWidgetPagination';
import { Widget } from './Widget';

const styles = StyleSheet.create({
  flow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: DEFAULT_INDENT / 2,
    paddingBottom: DEFAULT_INDENT,
  },
  empty: { flexGrow: 1, paddingTop: 20 },
  footer: { width: '100%' },
  // Takes no room, so that the next widget can share the row.
  more: { width: 1, height: 24, marginRight: -1, alignSelf: 'flex-end' },
});

interface Props {
  /** The widgets that are rendered so far. */
  widgets: WidgetModel[];
  isFooterEnabled: boolean;
}

/** The widgets of a dashboard and its footer. */
export const DashboardList = observer(function DashboardList({ widgets, isFooterEnabled }: Props) {
  const { t } = useTranslation();
  const { dashboardStore } = useStores();
  const { showMore, handleFooterLayout, ...handlers } = useWidgetPagination(widgets.length);
  const [focusedEnd, setFocusedEnd] = useState<number>();

  if (widgets.length === 0) {
    if (!isFooterEnabled) return <EmptyDashboardList />;
    return (
      <ScrollView contentContainerStyle={styles.empty}>
        <EmptyDashboardList />
        <DashboardFooter />
      </ScrollView>
    );
  }

  const hasMore = widgets.length < dashboardStore.widgets.length;
  const items = widgets.map((widget) => <Widget key={widget.id} widget={widget} />);
  if (hasMore || focusedEnd !== undefined) {
    const more = (
      <Pressable
        key="more"
        accessibilityRole="button"
        accessibilityLabel={t('accessibility.more-widgets')}
        onFocus={() => {
          setFocusedEnd(widgets.length);
          showMore();
        }}
        onBlur={() => setFocusedEnd(undefined)}
        onPress={showMore}
        style={styles.more}
      />
    );
    // While it has the focus, it stays in front of the widgets that it has added: they are next in the tab order.
    items.splice(focusedEnd ?? widgets.length, 0, more);
  }
  return (
    <ScrollView
      // For the sheets of the filters, which are inside of it.
      keyboardShouldPersistTaps="handled"
      testID="dashboard-list-container"
      nestedScrollEnabled
      overScrollMode="never"
      scrollEventThrottle={16}
      onScroll={handlers.handleScroll}
      onLayout={handlers.handleLayout}
      onContentSizeChange={handlers.handleContentSize}
      contentContainerStyle={styles.flow}
    >
      {items}
      <View onLayout={handleFooterLayout} style={styles.footer}>
        <DashboardFooter />
      </View>
    </ScrollView>
  );
});
