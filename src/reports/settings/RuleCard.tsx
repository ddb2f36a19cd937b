/*
 * Provides the building blocks of the rule editors: a colored card with a header, the remove
 * button in that header, which can also be used alone, and a row that shows the current choice.
 * None of them knows the rule or holds state. The caller supplies the controls as children and
 * does the removing and choosing in its callbacks.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { removeLabel } from '@/ui/buttons/removeLabel';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon, CloseIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * Shared by all three components, so a change to `remove` affects the button inside cards and
 * wherever else it is used.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  card: { padding: 12, marginVertical: 4, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 32, gap: 10 },
  title: { flex: 1, alignItems: 'flex-start' },
  titleText: { textTransform: 'uppercase', color: colors.texts.mediumGray },
  remove: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  button: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
  label: { flex: 1, color: isLightTheme ? colors.texts.darkBlue : colors.main.light },
}));

interface Props {
  /** A text, or the control that takes its place. */
  title: ReactNode;
  /** The field that the rule is about. */
  name?: string;
  /**
   * The background of the whole card, chosen by the caller; the styles set none.
   */
  color: string;
  /**
   * Placed before the title in the header row; without it, the title starts at the left edge.
   */
  handle?: ReactNode;
  onRemove: () => void;
  children: ReactNode;
}

/** The card of one sort rule, group level, filter condition or highlighting condition. */
export function RuleCard({ title, name, color, handle, onRemove, children }: Props) {
  // A string title is wrapped in small uppercase text. Any other node is rendered as it is and
  // brings its own look.
  const styles = useStyles();
  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <View style={styles.header}>
        {handle}
        <View style={styles.title}>
          {typeof title === 'string' ? (
            <ExtraSmallFont style={styles.titleText}>{title}</ExtraSmallFont>
          ) : (
            title
          )}
        </View>
        <RemoveFilterButton name={name} onPress={onRemove} />
      </View>
      {children}
    </View>
  );
}

interface RemoveButtonProps {
  /** Of what it removes. */
  name?: string;
  onPress: () => void;
  /**
   * Falls back to the theme's close color, as in the header of a card.
   */
  iconColor?: string;
  testID?: string;
}

/**
 * `name` goes into the accessibility label, which lets a screen reader tell the buttons of several
 * rules apart. The visible box is 24 wide and `hitSlop` adds 10 on each side, so the touch area is
 * 44 by 44.
 */
export function RemoveFilterButton({
  name,
  onPress,
  iconColor,
  testID = 'remove-option',
}: RemoveButtonProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      testID={testID}
      accessibilityLabel={removeLabel(t, name)}
      hitSlop={10}
      onPress={onPress}
      style={styles.remove}
    >
      <CloseIcon size={12} fill={iconColor ?? colors.buttons.close} />
    </Touchable>
  );
}

interface ChooseFieldButtonProps {
  /**
   * Cut to one line, so the arrow stays beside it.
   */
  label: string;
  onPress: () => void;
  testID?: string;
  labelTestID?: string;
}

/** Shows what a rule uses; a press opens the sheet to choose something else. */
export const ChooseFieldButton = observer(function ChooseFieldButton({
  label,
  onPress,
  testID,
  labelTestID,
}: ChooseFieldButtonProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // The divider belongs to the button and separates it from the controls that follow in the card.
  return (
    <>
      <Touchable testID={testID} onPress={onPress} style={styles.button}>
        <MediumFont testID={labelTestID} numberOfLines={1} style={styles.label}>
          {label}
        </MediumFont>
        <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
      </Touchable>
      <ThinDivider />
    </>
  );
});
