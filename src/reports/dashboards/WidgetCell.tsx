import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { DEFAULT_INDENT } from './dashboardSizes';
import { isOneColumnWidget } from './widgetLayouts';

const styles = StyleSheet.create({
  cell: { paddingTop: DEFAULT_INDENT, paddingHorizontal: DEFAULT_INDENT / 2 },
});

/** The share of a row that a widget takes: half of it on tablets, for most types. */
export function getContainerFlexBasis(widgetType: string, isTablet: boolean) {
  return isTablet && !isOneColumnWidget(widgetType) ? '50%' : '100%';
}

/** A widget's place in the wrapping rows of the dashboard, whose edges keep the other half of the gap. */
export function WidgetCell({ widgetType, children }: { widgetType: string; children: ReactNode }) {
  const width = getContainerFlexBasis(widgetType, useIsTablet());
  return <View style={[styles.cell, { width }]}>{children}</View>;
}
