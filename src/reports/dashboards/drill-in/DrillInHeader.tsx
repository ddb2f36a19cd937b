/*
 * Draws the bar at the top of a drill-in: a back button, the widget's name in the middle, a search
 * button and a settings menu, with the search field in a second row below. The back action comes
 * from the screen as a prop, while the search and the solution's colour come from hooks. Leaving
 * the drill-in unmounts the header, and that is the moment when it closes the search.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '@/platform/device';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import { useDialogTitleId } from '@/ui/sheets/dialogTitle';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatest } from '@/utils/useLatest';
import { SolutionFind } from '../../header/SolutionFind';
import { SettingsMenuButton } from '../../header/SolutionHeader';
import { useCloseFind } from '../../header/useCloseFind';
import { SearchButton } from '../SearchButton';

/**
 * `titleBox` is laid over the whole row, so the name is centred on the row and not between the
 * button groups, which differ in width. It lets touches through, since it also covers the buttons.
 * The limit of 40% keeps a long name off them: in a row 400 points wide the name gets at most 160,
 * which leaves 120 on each side.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  header: {
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    paddingHorizontal: 10,
  },
  titleBox: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  title: {
    maxWidth: '40%',
    textAlign: 'center',
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 15, paddingRight: 6 },
}));

interface Props {
  widgetName: string;
  onBackPress: () => void;
}

export const DrillInHeader = observer(function DrillInHeader({ widgetName, onBackPress }: Props) {
  const styles = useStyles();
  const titleId = useDialogTitleId();
  const { top, right, left } = useSafeAreaInsets();
  const { colors } = useTheme().currentTheme;
  const { mainSolutionColor } = useCurrentSolution();
  // The ref lets the cleanup below call the newest close function without the effect depending on
  // that function. A direct dependency would run the cleanup, and so close the search, whenever
  // the function's identity changed.
  const closeFind = useLatest(useCloseFind());
  // The search is stored with the widget's id: the next drill-in starts without it.
  useEffect(() => () => closeFind.current(), [closeFind]);

  return (
    // On iOS, modal screens begin below the status bar.
    <View style={[styles.header, { paddingTop: isIOS ? 0 : top, paddingRight: right, paddingLeft: left }]}>
      <View style={styles.row}>
        <View style={styles.titleBox}>
          <MediumFont
            id={titleId}
            accessibilityRole="header"
            maxFontSizeMultiplier={COMPACT_FONT_SCALE}
            numberOfLines={1}
            style={styles.title}
          >
            {widgetName}
          </MediumFont>
        </View>
        <NavigationBack leftMargin={0} color={colors.icon.darkGrey} onPress={onBackPress} />
        <View style={styles.buttons}>
          <SearchButton />
          <SettingsMenuButton shouldAllowViewChanges={false} color={colors.icon.darkGrey} />
        </View>
      </View>
      <SolutionFind
        variant="alternative"
        shouldIgnoreDepth
        cancelButtonTextStyle={{ color: mainSolutionColor }}
      />
    </View>
  );
});
