/*
 * Draws a tinted box with an error message, an optional title above it and optional content below
 * it. Users who may edit the solution also get a button at the bottom. What adding a field means
 * is left to the caller: the box just passes the press on to `onAddFieldPress`.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddPlusButton } from '@/ui/buttons/AddPlusButton';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  /**
   * Without a title, or with an empty one, the message comes first.
   */
  title?: string;
  message: string;
  buttonText: string;
  /**
   * Can be reached only through the button, so it does not run for users without the edit
   * permission.
   */
  onAddFieldPress: () => void;
  /** What follows the message. */
  children?: ReactNode;
};

/**
 * The button area has a background of its own that reaches the edges of the box; `overflow:
 * 'hidden'` clips it to the rounded corners.
 */
const useStyles = makeStyles(({ colors, accents, isLightTheme }) => ({
  box: { borderRadius: 12, overflow: 'hidden', backgroundColor: withAlpha(colors.main.error, 0.16) },
  texts: { padding: 16, gap: 4 },
  message: { color: accents.error },
  title: { fontWeight: '700' },
  button: {
    padding: 16,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
}));

/** Says that a report needs a field that its table does not have, and offers to add one. */
export const AddFieldErrorBox = observer(function AddFieldErrorBox({
  title,
  message,
  buttonText,
  onAddFieldPress,
  children,
}: Props) {
  const styles = useStyles();
  // Without this permission the message still appears, just without the button, so it has to make
  // sense on its own.
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <View testID="error-box-container" style={styles.box}>
      <View style={styles.texts}>
        {title ? <SmallFont style={[styles.message, styles.title]}>{title}</SmallFont> : null}
        <SmallFont testID="error-box-message" style={styles.message}>
          {message}
        </SmallFont>
        {children}
      </View>
      {canEditSolution ? (
        <View testID="error-box-add-field" style={styles.button}>
          <AddPlusButton
            hasBorder
            title={buttonText}
            primaryColor={adaptiveSolutionColor}
            handlePress={onAddFieldPress}
          />
        </View>
      ) : null}
    </View>
  );
});
