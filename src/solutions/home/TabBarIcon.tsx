import Svg, { Path } from 'react-native-svg';
import { BottomMenu } from '@/navigation/routes';
import { useTheme } from '@/ui/theme/useTheme';

export type BottomTab = Exclude<(typeof BottomMenu)[keyof typeof BottomMenu], 'Story'>;

const drawings: Record<BottomTab, string> = {
  [BottomMenu.home]: 'M3.5 11L12 3.8l8.5 7.2v8.5a1 1 0 0 1-1 1h-5v-6h-5v6h-5a1 1 0 0 1-1-1z',
  [BottomMenu.myWork]: 'M4.5 4.5h15v15h-15zM8.3 12.2l2.6 2.6 4.9-5.3',
  [BottomMenu.starred]: 'M12 3l2.8 5.7 6.2.9-4.5 4.4 1.1 6.2L12 17.3l-5.6 2.9 1.1-6.2L3 9.6l6.2-.9z',
  [BottomMenu.notifications]: 'M6 16.5V11a6 6 0 0 1 12 0v5.5l1.7 1.8H4.3zM10 21.2h4',
  [BottomMenu.more]: 'M4 7h16M4 12h16M4 17h16',
};

/** Lines that are cut out of the filled icon. */
const knockouts: Partial<Record<BottomTab, string>> = {
  [BottomMenu.myWork]: 'M8.3 12.2l2.6 2.6 4.9-5.3',
};

export function TabBarIcon({ tab, focused }: { tab: BottomTab; focused: boolean }) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const inactive = isLightTheme ? colors.main.inactive : colors.icon.onSurface;
  const color = focused ? colors.main.primary : inactive;
  const line = { strokeWidth: 1.9, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  const knockout = focused ? knockouts[tab] : undefined;
  return (
    <Svg width={22} height={22} viewBox="0 0 24 24" aria-hidden>
      <Path d={drawings[tab]} stroke={color} fill={focused ? color : 'none'} {...line} />
      {knockout ? <Path d={knockout} stroke={colors.container.tab} fill="none" {...line} /> : null}
    </Svg>
  );
}
