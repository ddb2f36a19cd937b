/*
 * Renders a menu row that has two forms. An enabled row ends with an optional badge and an arrow;
 * a disabled one ends with a pill of translated text in place of both. Colours and spacing come
 * from the props and the theme, and the row keeps no state of its own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { TintedBadge } from '../feedback/TintedBadge';
import { ArrowRight } from '../icons/ArrowRight';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '../theme/typography';

type Props = {
  name: string;
  onPress?: () => void;
  /** An image before the name. */
  children?: ReactNode;
  isDanger?: boolean;
  disabled?: boolean;
  /** A translation key: the text of a disabled row, in place of its arrow. */
  disabledLabel?: string;
  /** Hidden for 0 and the empty string. */
  badgeValue?: number | string;
  /**
   * Colours the badge only; the image in `children` and the name are not affected.
   */
  logoColor?: string;
  /**
   * Has no effect on a disabled row, which shows no arrow in either case.
   */
  withArrow?: boolean;
  hasPaddingBottom?: boolean;
  /**
   * Counts only while `hasPaddingBottom` is true; otherwise the space below the row is 0.
   */
  bottomPadding?: number;
  testId?: string;
  /** The row's name in the touch breadcrumbs of error reports. */
  touchLabel?: string;
};

/**
 * `disabled` is applied after `danger`, so a row that is both shows its name in the disabled
 * colour.
 */
const useStyles = makeStyles(({ colors, isLightTheme, accents }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  name: { flex: 1, marginLeft: 9, color: isLightTheme ? colors.texts.darkBlue : colors.texts.regular },
  danger: { color: accents.error },
  disabled: { color: colors.texts.disabledText },
  pill: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colors.container.fieldBackground,
  },
  pillText: { color: colors.texts.gray },
}));

/** A row of a settings menu: an image, a name and, if it opens something, an arrow. */
export function ImageArrowCell({
  name,
  onPress,
  children,
  isDanger = false,
  disabled = false,
  disabledLabel = 'common.coming-soon',
  badgeValue,
  logoColor = 'black',
  withArrow = true,
  hasPaddingBottom = true,
  bottomPadding = 36,
  testId = 'ImageTabContainer',
  touchLabel = name,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const label = { 'sentry-label': touchLabel };
  // The space below belongs to the outer view, not to the button, so a press feedback covers the
  // row alone. `hitSlop` lets the button reach 8 into that space: with the default of 36, the
  // lower 28 do not react.
  return (
    <View style={{ paddingBottom: hasPaddingBottom ? bottomPadding : 0 }}>
      <Touchable
        testID={testId}
        disabled={disabled}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={onPress}
        style={styles.row}
        {...label}
      >
        {children}
        <MediumFont
          numberOfLines={2}
          style={[styles.name, isDanger && styles.danger, disabled && styles.disabled]}
        >
          {name}
        </MediumFont>
        {disabled ? (
          <View style={styles.pill}>
            <ExtraSmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.pillText}>
              {t(disabledLabel)}
            </ExtraSmallFont>
          </View>
        ) : (
          <>
            {badgeValue ? (
              <TintedBadge value={badgeValue} color={logoColor} style={{ marginRight: withArrow ? 8 : 0 }} />
            ) : null}
            {withArrow ? <ArrowRight /> : null}
          </>
        )}
      </Touchable>
    </View>
  );
}
