/*
 * Shows who wrote a comment and when, with a mark for emails, the comment's key if it has one, and
 * a button for its menu. Header looks up the texts and passes them to MoreButton, which keeps the
 * state of the menu. ActionMenuModal reports back in two steps, first that it should close and
 * then that it is hidden, and MoreButton removes it only after the second.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { type CommentModel, CommentType } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { MoreVerticalIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { ActionMenuModal } from './ActionMenuModal';
import { EmailIcon } from './commentIcons';
import { useTimeText } from './useTimeText';

/**
 * Header does not use isReply itself. It passes it on to the menu, where it changes the wording
 * and the entries.
 */
type Props = { item: CommentModel; isReply: boolean };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  titles: { flex: 1, minWidth: 0 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontWeight: '600', color: colors.texts.inputText },
  time: { color: colors.texts.mediumGray },
  key: {
    borderRadius: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    backgroundColor: colors.container.fieldBackground,
  },
  keyText: { color: colors.texts.mediumGray },
  more: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
}));

/** The author, the time, and the button that opens the comment's menu. */
export const Header = observer(function Header({ item, isReply }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const getTimeText = useTimeText();
  const author = useStores().memberStore.membersById.get(item.member);
  // The name and the time also go into the label of the menu button, so a screen reader can tell
  // the buttons of different comments apart.
  const name = getShownName(author);
  const time = getTimeText(item.created_on);
  return (
    <View style={styles.row}>
      <View style={styles.titles}>
        <View style={styles.author}>
          <MediumFont numberOfLines={1} style={styles.name}>
            {name}
          </MediumFont>
          {item.type === CommentType.Email ? <EmailIcon fill={colors.texts.mediumGray} /> : null}
        </View>
        <SmallFont style={styles.time}>{time}</SmallFont>
      </View>
      {item.key ? (
        <View style={styles.key}>
          <ExtraSmallFont style={styles.keyText}>{`# ${item.key}`}</ExtraSmallFont>
        </View>
      ) : null}
      {/* The list reuses its rows: the menu must not stay open for another comment. */}
      <MoreButton key={item.id} name={`${name}, ${time}`} item={item} isReply={isReply} />
    </View>
  );
});

/**
 * The state of the menu lives here and not in Header, so the key set there resets it by mounting a
 * new button. The name is taken out of the props because the menu has no use for it.
 */
function MoreButton({ name, ...props }: Props & { name: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // The state goes from undefined to open, then to closing, and back to undefined. While closing,
  // the menu stays mounted but is no longer visible, so its animation can end and run a waiting
  // edit or share. Going straight to undefined would lose that action. While it is undefined no
  // menu is mounted, which spares a list the menu's hooks in each row.
  const [menu, setMenu] = useState<'open' | 'closing'>();
  return (
    <>
      <Touchable
        testID="comment-menu"
        accessibilityLabel={`${t('accessibility.more')}: ${name}`}
        hitSlop={12}
        onPress={() => setMenu('open')}
        style={styles.more}
      >
        <MoreVerticalIcon size={20} fill={colors.texts.mediumGray} />
      </Touchable>
      {menu ? (
        <ActionMenuModal
          {...props}
          isVisible={menu === 'open'}
          onClose={() => setMenu('closing')}
          onHidden={() => setMenu(undefined)}
        />
      ) : null}
    </>
  );
}
