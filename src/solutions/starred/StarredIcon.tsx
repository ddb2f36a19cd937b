import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { FAIcon } from '@/ui/icons/FAIcon';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { lookUp } from '@/utils/lookUp';

export interface StarredIconProps {
  solution: SolutionModel;
  iconName: string;
  iconColor: string;
  iconUri: string;
  isReport: boolean;
  isRecord: boolean;
}

/** SVG paths for the view kinds, in a 24x24 view box. */
const viewDrawings: Record<string, string | undefined> = {
  grid: 'M4 5h16v14H4zM4 9.7h16M4 14.3h16M10 5v14',
  kanban: 'M4 5h4.4v14H4zM9.8 5h4.4v9H9.8zM15.6 5H20v11.5h-4.4z',
  card: 'M4 5h7v6H4zM13 5h7v6h-7zM4 13h7v6H4zM13 13h7v6h-7z',
  calendar: 'M4 6h16v13.5H4zM4 10.5h16M8.5 3.8v4M15.5 3.8v4',
  map: 'M12 21c-4.2-4.4-6.3-7.8-6.3-10.6a6.3 6.3 0 0 1 12.6 0C18.3 13.2 16.2 16.6 12 21zM12 8a2.4 2.4 0 1 0 0 4.8A2.4 2.4 0 0 0 12 8z',
};
const RECORD = 'M6 3.8h8.5L18.5 8v12.2H6zM14 4v4.4h4.3M9 12.3h6.5M9 15.8h6.5';

/** Records and most reports have an icon of their own; all others show their solution's icon. */
export function StarredIcon({
  solution,
  iconName,
  iconColor,
  iconUri,
  isReport,
  isRecord,
}: StarredIconProps) {
  const { adaptiveSolutionColor } = useColorDarkMode(iconColor || solution.logo_color);
  const drawing = isRecord ? RECORD : isReport ? lookUp(viewDrawings, iconUri) : undefined;
  if (!drawing) {
    return (
      <FAIcon
        iconName={iconName || solution.logo_icon}
        iconColor={adaptiveSolutionColor}
        containerSize={28}
        iconSize={15}
        borderRadius={8}
      />
    );
  }
  return (
    <View style={styles.box}>
      <Svg width={28} height={28} viewBox="-2 -2 28 28" aria-hidden>
        <Rect x={-2} y={-2} width={28} height={28} rx={8} fill={adaptiveSolutionColor} fillOpacity={0.12} />
        <Path
          d={drawing}
          stroke={adaptiveSolutionColor}
          strokeWidth={1.8}
          strokeLinejoin="round"
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: 28, height: 28 } });
