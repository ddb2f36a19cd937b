/*
 * Lays out a sheet's header as a row: an optional left button, the title and a right control, the
 * side parts chosen by name through props. The frame works out one text color for both sides and
 * hands its own props on to the parts. The title takes its id from the dialog title context, which
 * lets the dialog around it use that title as its label. The frame also spreads the pull handlers
 * found in context, so a drag on the header can move the sheet that supplied them.
 */
import { observer } from 'mobx-react-lite';
import { isValidElement, type ReactElement, type ReactNode, useContext } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { Touchable } from '../buttons/Touchable';
import { BackIcon, CloseIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { COMPACT_FONT_SCALE, FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { solutionTextColor } from '../theme/readableColor';
import { MediumFont, Typography } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { useDialogTitleId } from './dialogTitle';
import { PullHandlers } from './useSheetSwipe';

/**
 * `title` drops the left column and aligns the title to the left, while `none` keeps an empty
 * column that balances the right one. `cancel` and `clear` double as translation keys under
 * `common.`, so a new text button needs a text there.
 */
type LeftComponent = 'cancel' | 'clear' | 'back' | 'title' | 'none';
/**
 * Names other than `close` and `none` become text buttons, labelled by the key `common.` plus the
 * name.
 */
type RightComponent = 'close' | 'done' | 'save' | 'next' | 'add' | 'update' | 'none';

export type ModalHeaderProps = {
  title?: string;
  /** Replaces the title. */
  customTitle?: ReactNode;
  /** English titles are in title case; "none" keeps them as they are. */
  titleTextTransform?: 'none';
  leftComponent?: LeftComponent;
  /**
   * An element is rendered as it stands: the color, the active state and the handlers below do not
   * reach it.
   */
  rightComponent?: RightComponent | ReactElement;
  /**
   * Replaces the store call of `cancel` and `clear`. A `back` button has no such fallback and does
   * nothing without this handler.
   */
  onCancel?: () => void;
  /**
   * The close button calls this instead of the store; a text button calls it after its own action
   * and has no fallback.
   */
  onClose?: () => void;
  /** Called before `onClose`. */
  rightComponentAction?: () => void;
  /**
   * Affects text buttons only: false blocks the press and halves the opacity. The close button
   * stays active.
   */
  isActiveRightComponent?: boolean;
  /**
   * The base of the button color, not of the background; without it the adaptive solution color is
   * used.
   */
  headerColor?: string;
  backgroundColor?: string;
  hasTopBar?: boolean;
  hasBorderTopRadius?: boolean;
  shouldAddHorizontalPadding?: boolean;
  onHeaderLayout?: (event: LayoutChangeEvent) => void;
};

/**
 * For a `LeftButton` used on its own without a color.
 */
const COLORLESS_TEXT = '#979797';

/**
 * Both side columns start at 16% of the row, which keeps the title centred until a button's text
 * needs more. In a window 375 wide with the default padding, the row is 343 wide and each column
 * about 55.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  frame: {
    minHeight: 56,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  horizontalPadding: { paddingHorizontal: 16 },
  roundedTop: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  topBar: {
    alignSelf: 'center',
    width: 45,
    height: 5,
    marginTop: 8,
    borderRadius: 3,
    backgroundColor: colors.dividers.headerDivider,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingVertical: 13 },
  rowUnderBar: { minHeight: 0, paddingTop: 12 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  // The title shrinks when a button's text needs more room.
  center: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  leftButton: { minWidth: '16%', paddingRight: 8 },
  rightButton: { minWidth: '16%', paddingLeft: 8 },
  // Keeps the title in the middle, but gives its room to a long one: all of it, or the title would lose a letter.
  noButton: { width: '16%', flexShrink: 1_000_000 },
  rightText: { fontWeight: '600' },
  inactive: { opacity: 0.5 },
  close: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: isLightTheme ? 'rgba(46, 53, 56, 0.06)' : withAlpha(colors.main.light, 0.06),
  },
}));

/** The header of sheets. Without handlers, its buttons act on the solution's current modal. */
export const ModalHeader = observer(function ModalHeader(props: ModalHeaderProps) {
  // These defaults serve the frame's own layout. The left one is passed on explicitly, after the
  // spread props; `RightPart` sets its own default, so an undefined right component gets the
  // column of a button here.
  const { leftComponent = 'cancel', backgroundColor, shouldAddHorizontalPadding = true } = props;
  const styles = useStyles();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const color = solutionTextColor(props.headerColor || adaptiveSolutionColor, theme);
  // `SheetCard` provides handlers if it can be closed. `ModalWrapper` sets the context to
  // undefined, as its whole sheet already carries the swipe handlers; spreading undefined adds
  // nothing.
  const pullHandlers = useContext(PullHandlers);

  return (
    <View
      {...pullHandlers}
      onLayout={props.onHeaderLayout}
      style={[
        styles.frame,
        shouldAddHorizontalPadding && styles.horizontalPadding,
        props.hasBorderTopRadius && styles.roundedTop,
        backgroundColor ? { backgroundColor } : null,
      ]}
    >
      {props.hasTopBar ? <View style={styles.topBar} /> : null}
      <View style={[styles.row, props.hasTopBar && styles.rowUnderBar]}>
        {leftComponent === 'title' ? null : (
          <View style={[styles.left, leftComponent === 'none' ? styles.noButton : styles.leftButton]}>
            <LeftPart {...props} leftComponent={leftComponent} color={color} />
          </View>
        )}
        <View style={[styles.center, leftComponent === 'title' && styles.left]}>
          <Title {...props} />
        </View>
        <View style={[styles.right, props.rightComponent === 'none' ? styles.noButton : styles.rightButton]}>
          <RightPart {...props} color={color} />
        </View>
      </View>
    </View>
  );
});

/**
 * A custom title is wrapped in a view with the same id, so the dialog keeps its label whichever
 * kind of title is shown.
 */
const Title = observer(function Title({ title = '', customTitle, titleTextTransform }: ModalHeaderProps) {
  const { isLightTheme, theme } = useAdaptiveSolutionColor();
  const titleId = useDialogTitleId();
  if (customTitle) {
    return (
      <View id={titleId} style={{ maxWidth: '100%' }}>
        {customTitle}
      </View>
    );
  }
  // The text stays on one line; where shrinking is supported, it goes down to the ratio of
  // `FontSize.S` to `FontSize.XM` before it is cut off.
  return (
    <Typography
      maxFontSizeMultiplier={COMPACT_FONT_SCALE}
      id={titleId}
      testID="ModalHeaderTitle"
      accessibilityRole="header"
      numberOfLines={1}
      // Browsers ignore this.
      adjustsFontSizeToFit
      minimumFontScale={FontSize.S / FontSize.XM}
      fontSize={FontSize.XM}
      fontWeight={700}
      color={isLightTheme ? theme.colors.texts.darkBlue : theme.colors.main.light}
    >
      {titleTextTransform === 'none' ? title : titleCase(title)}
    </Typography>
  );
});

type LeftButtonProps = { children: ReactNode; color?: string; onPress?: () => void; testID?: string };

/** A text button at the left of a header. */
export function LeftButton({ children, color, onPress, testID = 'left-button' }: LeftButtonProps) {
  return (
    <Touchable testID={testID} hitSlop={12} onPress={onPress}>
      <MediumFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        style={{ color: color || COLORLESS_TEXT }}
      >
        {children}
      </MediumFont>
    </Touchable>
  );
}

const LeftPart = observer(function LeftPart(
  props: ModalHeaderProps & { leftComponent: LeftComponent; color: string },
) {
  const { leftComponent, color, onCancel } = props;
  const { t } = useTranslation();
  const { solutionCurrentModalStore } = useStores();
  // A handler replaces the store call rather than running before it, so a caller that passes one
  // must hide its sheet itself.
  const cancel = onCancel ?? (() => solutionCurrentModalStore.setCurrentModal(Modal.noModal));
  // `title` does not get this far, because the frame leaves out the whole left column for it.
  if (leftComponent === 'none') return null;
  // Uses `onCancel` directly, not `cancel`: going back never resets the current modal by itself.
  if (leftComponent === 'back') {
    return (
      <View testID="left-button-back">
        <Touchable
          testID="back-button"
          accessibilityLabel={t('accessibility.back')}
          hitSlop={12}
          onPress={() => onCancel?.()}
        >
          <BackIcon color={color} />
        </Touchable>
      </View>
    );
  }
  return (
    <LeftButton
      testID={leftComponent === 'clear' ? 'left-button-clear' : 'left-button'}
      color={color}
      onPress={cancel}
    >
      {t(`common.${leftComponent}`)}
    </LeftButton>
  );
});

const RightPart = observer(function RightPart({
  rightComponent = 'close',
  rightComponentAction,
  isActiveRightComponent = true,
  onClose,
  color,
}: ModalHeaderProps & { color: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isLightTheme, theme } = useAdaptiveSolutionColor();
  const { solutionCurrentModalStore } = useStores();
  // Elements have to be sorted out first: what remains is a plain name, which can be compared and
  // put into a translation key.
  if (isValidElement(rightComponent)) return rightComponent;
  if (rightComponent === 'none') return null;
  // This button ignores `rightComponentAction`. Without `onClose` it calls the store's
  // `closeModal`, whereas the left button sets `Modal.noModal`.
  if (rightComponent === 'close') {
    return (
      <Touchable
        testID="ModalHeaderClose"
        accessibilityLabel={t('accessibility.close')}
        hitSlop={8}
        onPress={onClose ?? (() => solutionCurrentModalStore.closeModal())}
        style={styles.close}
      >
        <CloseIcon size={11} fill={isLightTheme ? theme.colors.texts.darkBlue : theme.colors.main.light} />
      </Touchable>
    );
  }
  return (
    <Touchable
      testID="right-button-wrapper"
      disabled={!isActiveRightComponent}
      hitSlop={12}
      onPress={() => {
        // The order matters: with `save`, the action still runs while the sheet is open, and
        // `onClose` follows at once. A promise returned by the action is not awaited, and an
        // action that throws keeps `onClose` from being called.
        rightComponentAction?.();
        onClose?.();
      }}
    >
      <MediumFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        testID="RightButton"
        numberOfLines={1}
        style={[
          styles.rightText,
          { color: color || COLORLESS_TEXT },
          !isActiveRightComponent && styles.inactive,
        ]}
      >
        {t(`common.${rightComponent}`)}
      </MediumFont>
    </Touchable>
  );
});
