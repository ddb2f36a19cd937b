/*
 * Shows a bottom menu for one item, with an entry to star or unstar it and, if the parent supports
 * it, one to pin or unpin it. Titles and icons follow the flags in `model`, and each press only
 * reports the item's id. The menu changes neither the flags nor its own visibility, so the parent
 * has to do both.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { FavoriteAddIcon, FavoriteRemoveIcon } from '@/ui/icons/icons';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The menu reads the id and the two flags; `label` is not displayed here.
 */
export interface StarredMenuTarget {
  id: string;
  label: string;
  isFavorite: boolean;
  isPinned: boolean;
}

interface Props {
  isVisible: boolean;
  model: StarredMenuTarget;
  onStarred: (id: string) => void;
  /**
   * Leaving this out removes the pin entry altogether.
   */
  onPinned?: (id: string) => void;
  /**
   * Called by the wrapper and the header, not by the entries: a parent that wants the menu closed
   * after a choice must do so in its own callbacks.
   */
  onClose: () => void;
}

/**
 * `flexShrink` lets a long title give way to the icon and be cut to one line; React Native text
 * would otherwise not shrink within the row.
 */
const useStyles = makeStyles(({ colors }) => ({
  list: { paddingTop: 8, paddingBottom: 32 },
  row: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: 16, gap: 14 },
  text: { flexShrink: 1, color: colors.texts.inputText },
}));

/** The menu of a starred item. */
export function SolutionMenuModal({ isVisible, model, onStarred, onPinned, onClose }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  // One colour for the icons of all entries, picked by theme.
  const color = isLightTheme ? colors.main.primary : colors.main.light;
  const { id, isFavorite, isPinned } = model;
  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      isSafeTopInset
      borderRadius={16}
    >
      <ModalHeader
        title={t('solutions.more.settings')}
        leftComponent="none"
        rightComponent="none"
        hasTopBar
        onClose={onClose}
      />
      <HeaderDivider />
      <View style={styles.list}>
        <Entry
          testID="add-remove-starred"
          title={t(isFavorite ? 'solutions.menu.remove-starred' : 'solutions.menu.add-starred')}
          icon={isFavorite ? <FavoriteRemoveIcon fill={color} /> : <FavoriteAddIcon fill={color} />}
          onPress={() => onStarred(id)}
        />
        {onPinned ? (
          <Entry
            testID="pin-unpin-starred"
            title={t(isPinned ? 'solutions.menu.unpin-starred' : 'solutions.menu.pin-starred')}
            icon={<PinIcon color={color} isPinned={isPinned} />}
            onPress={() => onPinned(id)}
          />
        ) : null}
      </View>
    </ModalWrapper>
  );
}

/**
 * The icon arrives as a finished element, so the entry needs no knowledge of flags or colours.
 */
type EntryProps = { testID: string; title: string; icon: ReactNode; onPress: () => void };

function Entry({ testID, title, icon, onPress }: EntryProps) {
  const styles = useStyles();
  return (
    <Touchable testID={testID} onPress={onPress} style={styles.row}>
      {icon}
      <MediumFont numberOfLines={1} style={styles.text}>
        {title}
      </MediumFont>
    </Touchable>
  );
}

/**
 * Shows what a press will do, like the title beside it: a pinned item gets a filled pin with a
 * diagonal stroke for unpinning, an unpinned one just the outline. It is hidden from screen
 * readers, as the title already says this.
 */
function PinIcon({ color, isPinned }: { color: string; isPinned: boolean }) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
      <Path
        d="M9 4h6l-.8 6.2 3.3 3.3v1.5h-11v-1.5l3.3-3.3zM12 15v6"
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={isPinned ? color : 'none'}
      />
      {isPinned ? <Path d="M4 4l16 16" stroke={color} strokeWidth={1.8} strokeLinecap="round" /> : null}
    </Svg>
  );
}
