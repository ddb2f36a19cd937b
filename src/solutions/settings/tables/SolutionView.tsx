/*
 * Previews a move as two boxes, the current solution on the left and the chosen one on the right,
 * with a round arrow over the seam between them. The source comes from `useCurrentSolution`, the
 * target from the parent. Until a target is chosen, the right box shows a question icon, a prompt
 * and a grey tone. Both boxes are drawn by the same item component, whose flags pick the rounded
 * side and the weight of the name.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { FAIcon } from '@/ui/icons/FAIcon';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { useTheme } from '@/ui/theme/useTheme';

const RADIUS = 12;
/**
 * Fixed rather than fitted to the content, because the position of the arrow is calculated from
 * it.
 */
const BOX_HEIGHT = 124;

/**
 * The arrow is placed from the bottom, so the height of the captions above the boxes does not
 * matter. With a box height of 124, `bottom` is 124 / 2 - 20 = 42; the 40 high arrow then reaches
 * from 42 to 82, and its centre at 62 is the middle of the box. This holds only while the panel
 * has no bottom padding.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: { flexDirection: 'row', paddingHorizontal: 16, paddingTop: 12, gap: 4 },
  half: { flex: 1 },
  caption: { marginBottom: 6, textAlign: 'center', color: colors.texts.gray },
  box: {
    height: BOX_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    gap: 10,
    backgroundColor: colors.container.fieldBackground,
  },
  left: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  right: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  name: { textAlign: 'center', fontWeight: '600', color: colors.texts.inputText },
  noName: { fontWeight: '400', color: colors.texts.gray },
  arrow: {
    position: 'absolute',
    bottom: BOX_HEIGHT / 2 - 20,
    left: '50%',
    width: 40,
    height: 40,
    // Half of its width, minus the panel's horizontal padding, which `left` ignores.
    marginLeft: -20,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  arrowFill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));

/** The source and target solution of a move, side by side. */
export const SolutionView = observer(function SolutionView({
  selectedSolution,
}: {
  /**
   * Undefined until the member has chosen a target.
   */
  selectedSolution?: SolutionModel;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { currentSolution, adaptiveSolutionColor } = useCurrentSolution();
  // The hook has to run on every render, so a missing target gets a grey instead of skipping the
  // call.
  const target = useColorDarkMode(selectedSolution?.logo_color ?? colors.icon.lightGrey);
  return (
    <View style={styles.panel}>
      <SolutionItem
        itemTitle={t('common.from')}
        solutionIcon={currentSolution.logo_icon}
        solutionName={currentSolution.name}
        solutionBackgroundColor={adaptiveSolutionColor}
        isRoundedLeftOrRight
        isSelectedSolution
      />
      <SolutionItem
        itemTitle={t('common.to')}
        solutionIcon={selectedSolution?.logo_icon ?? 'question'}
        solutionName={selectedSolution?.name ?? t('solutions.edit.select-solution')}
        solutionBackgroundColor={target.adaptiveSolutionColor}
        isRoundedLeftOrRight={false}
        isSelectedSolution={selectedSolution !== undefined}
      />
      <View style={styles.arrow}>
        <View style={[styles.arrowFill, { backgroundColor: withAlpha(adaptiveSolutionColor, 0.1) }]}>
          <ArrowRightIcon width={9} height={16} fill={adaptiveSolutionColor} />
        </View>
      </View>
    </View>
  );
});

/**
 * Plain values instead of a solution, so that the placeholder for a missing target can be drawn
 * the same way.
 */
interface ItemProps {
  itemTitle: string;
  solutionIcon: string;
  solutionName: string;
  /**
   * Colours the icon; the box keeps the field background of the theme.
   */
  solutionBackgroundColor: string;
  /** True rounds the left corners, false the right ones. */
  isRoundedLeftOrRight: boolean;
  /**
   * False gives the name the lighter, grey style of a prompt.
   */
  isSelectedSolution: boolean;
}

/**
 * The name is cut after two lines, so that a long one fits into the fixed height of the box.
 */
function SolutionItem(props: ItemProps) {
  const styles = useStyles();
  return (
    <View style={styles.half}>
      <ExtraSmallFont style={styles.caption}>{props.itemTitle}</ExtraSmallFont>
      <View style={[styles.box, props.isRoundedLeftOrRight ? styles.left : styles.right]}>
        <FAIcon
          iconName={props.solutionIcon}
          iconColor={props.solutionBackgroundColor}
          containerSize={40}
          iconSize={20}
        />
        <MediumFont numberOfLines={2} style={[styles.name, !props.isSelectedSolution && styles.noName]}>
          {props.solutionName}
        </MediumFont>
      </View>
    </View>
  );
}
