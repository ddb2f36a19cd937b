/*
 * Previews a duplication as two tiles side by side, the original and the copy, with a round arrow
 * mark over the gap between them. Both tiles share the icon and, if asked for, the name of the
 * current solution; only their titles differ. Colours, logo and name come from the solution store,
 * so the components are observers and follow its changes. In a low window, a small empty space
 * takes the place of the preview.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useIsLowWindow } from '../hooks/useIsLowWindow';
import { FAIcon } from '../icons/FAIcon';
import { ArrowRightIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { DuplicateEntityHeaderFont, DuplicateEntityTitleFont } from '../theme/typography';

interface Props {
  /** The name of the original. */
  title: string;
  duplicatedTitle: string;
  /** Shows the solution's name above each title. */
  titleApplication?: boolean;
  /** Replaces the solution's icon. */
  icon?: ReactNode;
}

const RADIUS = 8;

const useStyles = makeStyles(({ colors, isLightTheme }) => {
  // Also the colour of the mark's border, so the ring looks like a gap cut out of the tiles. It
  // has to match the surface behind the row.
  const background = isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground;
  // The mark is centred by numbers: its left edge starts at 50% and moves back by 20.5, half its
  // width of 41. Its middle lies at 45 + 20.5 = 65.5, about half of the tiles' minimum height of
  // 130. As `top` is fixed, it does not move down when a long title makes the tiles taller.
  return {
    row: { flexDirection: 'row', gap: 10, width: '90%', alignSelf: 'center', marginVertical: 20 },
    noRow: { height: 16 },
    tile: {
      flex: 1,
      alignItems: 'center',
      minHeight: 130,
      paddingTop: 20,
      paddingBottom: 12,
      paddingHorizontal: 12,
      gap: 6,
      backgroundColor: colors.container.fieldBackground,
    },
    left: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
    right: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
    solution: { color: colors.texts.gray },
    title: { textAlign: 'center', color: colors.texts.inputText },
    mark: {
      position: 'absolute',
      top: 45,
      left: '50%',
      width: 41,
      height: 41,
      marginLeft: -20.5,
      borderRadius: 20.5,
      borderWidth: 3,
      borderColor: background,
      backgroundColor: colors.container.fieldBackground,
      overflow: 'hidden',
    },
    markFill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  };
});

/** The preview of a duplication: the original, and beside it the copy with its new name. */
export const Duplicated = observer(function Duplicated({
  title,
  duplicatedTitle,
  titleApplication,
  icon,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useCurrentSolution();
  // Keeps a height of 16, so that the content above and below does not touch. No hook may follow
  // this return.
  if (useIsLowWindow()) return <View style={styles.noRow} />;
  // The mark comes after the tiles because later siblings are drawn on top. Each tile is rounded
  // on its outer side only, so the pair reads as one shape.
  return (
    <View style={styles.row}>
      <ApplicationItem icon={icon} title={title} solutionTitle={titleApplication} roundedLeft />
      <ApplicationItem icon={icon} title={duplicatedTitle} solutionTitle={titleApplication} roundedRight />
      <View style={styles.mark}>
        <View style={[styles.markFill, { backgroundColor: withAlpha(adaptiveSolutionColor, 0.06) }]}>
          <ArrowRightIcon width={9} height={19} fill={adaptiveSolutionColor} />
        </View>
      </View>
    </View>
  );
});

/**
 * `solutionTitle` is a switch, not a text: the name itself is read from the store.
 */
interface ItemProps extends Pick<Props, 'icon'> {
  title: string;
  solutionTitle?: boolean;
  roundedLeft?: boolean;
  roundedRight?: boolean;
}

/**
 * An observer of its own, since it reads the store itself: a new name or logo redraws the tile
 * without new props from the parent.
 */
const ApplicationItem = observer(function ApplicationItem(props: ItemProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor, currentSolution } = useCurrentSolution();
  // A missing or `null` icon falls back to the solution's logo. The titles are limited to two
  // lines and the name to one, which bounds how far a tile can grow.
  return (
    <View style={[styles.tile, props.roundedLeft && styles.left, props.roundedRight && styles.right]}>
      {props.icon ?? (
        <FAIcon
          iconName={currentSolution.logo_icon}
          iconColor={adaptiveSolutionColor}
          containerSize={40}
          iconSize={20}
          borderRadius={12}
        />
      )}
      {props.solutionTitle ? (
        <DuplicateEntityHeaderFont numberOfLines={1} style={styles.solution}>
          {currentSolution.name}
        </DuplicateEntityHeaderFont>
      ) : null}
      <DuplicateEntityTitleFont numberOfLines={2} style={styles.title}>
        {props.title}
      </DuplicateEntityTitleFont>
    </View>
  );
});
