/*
 * Gives the form controls their shared pieces: a column, a label, a read-only text and a clear
 * button. The first three wrap a view or font component, pass further props on to it and let the
 * caller's style override the themed one. The clear button only reports a press; changing the
 * value is up to its owner.
 */
import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { CloseIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, HeaderMixedFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

const useStyles = makeStyles(({ colors, text }) => ({
  container: { width: '100%' },
  label: {
    marginTop: 24,
    fontWeight: text.small.weight,
    textTransform: 'uppercase',
    color: colors.texts.labelGray,
  },
  editLabel: { marginTop: 16 },
  smallLabel: { fontSize: text.small.size, lineHeight: text.small.lineHeight },
  text: { fontWeight: text.small.weight, color: colors.texts.inputText },
  clear: { marginLeft: 16 },
}));

/** A full-width column around one control. */
export function Container({ style, ...props }: ViewProps) {
  const styles = useStyles();
  // The style is taken out of the props and merged, as a plain spread would let it replace the
  // container's width instead of adding to it.
  return <View {...props} style={[styles.container, style]} />;
}

type LabelProps = ComponentProps<typeof ExtraSmallFont> & { editField?: boolean; smallSize?: boolean };

/**
 * Later styles win: editLabel lowers the top margin from 24 to 16, smallLabel changes the size and
 * line height, and the caller's style comes last. A flag that is false or missing adds nothing.
 */
export function Label({ editField, smallSize, style, ...props }: LabelProps) {
  const styles = useStyles();
  return (
    <ExtraSmallFont
      {...props}
      style={[styles.label, editField && styles.editLabel, smallSize && styles.smallLabel, style]}
    />
  );
}

type LabelContainerProps = { fieldName?: string; editField?: boolean; smallSize?: boolean };

export function LabelContainer({ fieldName, ...props }: LabelContainerProps) {
  // Without a name, or with an empty one, nothing is rendered, so the label's top margin takes up
  // no space either.
  return fieldName ? <Label {...props}>{fieldName}</Label> : null;
}

/** A read-only value. */
export function Text({ style, ...props }: ComponentProps<typeof HeaderMixedFont>) {
  const styles = useStyles();
  return <HeaderMixedFont {...props} style={[styles.text, style]} />;
}

/** The cross beside a value that was chosen from a sheet. */
export function ClearValue({ fieldName = '', onPress }: { fieldName?: string; onPress: () => void }) {
  // The cross is only 12 units wide; hitSlop adds 16 on each side, which makes 44 across to touch.
  // The field's name is part of the accessibility label, so that several crosses on one form can
  // be told apart.
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      accessibilityLabel={t('accessibility.remove-item', { name: fieldName })}
      hitSlop={16}
      onPress={onPress}
      style={styles.clear}
    >
      <CloseIcon size={12} fill={colors.buttons.close} />
    </Touchable>
  );
}
