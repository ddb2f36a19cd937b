/*
 * Draws the text part of an entry: the sentence about what happened, the time below it and an
 * arrow for entries with details. It holds no state of its own, as the parent says whether the
 * entry is open and reacts to the press. The name in the sentence depends on the signed-in user's
 * address, so that the user's own changes read "You".
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { AngleDownIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { getActionText, getUserTitle, hasDetails } from './sentences';

/**
 * The minimum height of 38 equals the avatar's, so a short entry is at least as tall as the
 * picture beside it.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', minHeight: 38, gap: 8 },
  texts: { flex: 1 },
  sentence: { fontWeight: '500', color: colors.texts.regular },
  time: { flexDirection: 'row', alignItems: 'center', marginTop: 2, gap: 4 },
  timeText: { flexShrink: 1, color: colors.texts.gray },
  arrow: { marginTop: 12 },
  open: { transform: [{ rotate: '180deg' }] },
}));

type Props = {
  item: ActivityHistoryItemModel;
  /**
   * Without a member the sentence gets an empty title, which getActionText can handle.
   */
  currentMember?: MemberModel;
  isSectionVisible: boolean;
  /** Shows or hides the details. */
  onPress: () => void;
};

/** The sentence and the time of an entry. */
export const UserInfo = observer(function UserInfo({
  item,
  currentMember,
  isSectionVisible,
  onPress,
}: Props) {
  const styles = useStyles();
  // The sentence is translated when it is drawn.
  useTranslation();
  const { memberStore, userPreferencesStore } = useStores();
  // The strokes of the clock take their colour as a property and not from a style, so it is read
  // from the theme here.
  const { gray } = useTheme().currentTheme.colors.texts;
  // An entry that has nothing to show itself can still be opened for its subItems. A field_create
  // without any cannot: it gets neither a press handler nor an expanded state, so it is not
  // announced as something that opens.
  const canOpen = hasDetails(item) || Boolean(item.subItems?.length);
  return (
    <Touchable
      testID="history-entry"
      activeOpacity={1}
      aria-expanded={canOpen ? isSectionVisible : undefined}
      hitSlop={{ left: 50, right: 0, top: 0, bottom: 0 }}
      onPress={canOpen ? onPress : undefined}
      style={styles.row}
    >
      <View style={styles.texts}>
        <SmallFont style={styles.sentence}>
          {getActionText(item, getUserTitle(currentMember, memberStore.user?.email))}
        </SmallFont>
        <View style={styles.time}>
          <Svg width={12} height={12} viewBox="0 0 24 24" aria-hidden>
            <Circle cx={12} cy={12} r={10} stroke={gray} strokeWidth={2} fill="none" />
            <Path d="M12 6.5V12l3.5 2.5" stroke={gray} strokeWidth={2} strokeLinecap="round" fill="none" />
          </Svg>
          <ExtraSmallFont style={styles.timeText}>
            {getDateFormat(item.datetime, 'full', userPreferencesStore.selectedLocale, true, true)}
          </ExtraSmallFont>
        </View>
      </View>
      {hasDetails(item) ? <Arrow isSectionVisible={isSectionVisible} /> : null}
    </Touchable>
  );
});

/**
 * UserInfo uses this constant above its definition, which works because a component's body runs
 * only when it is drawn, after the module has been evaluated. The arrow points down while the
 * entry is closed and is turned by 180 degrees when it is open.
 */
const Arrow = observer(function Arrow({ isSectionVisible }: { isSectionVisible: boolean }) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <View style={[styles.arrow, isSectionVisible && styles.open]}>
      <AngleDownIcon size={14} fill={adaptiveSolutionColor} />
    </View>
  );
});
