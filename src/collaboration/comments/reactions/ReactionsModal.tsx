import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { CommentReaction } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { TABLET_SHEET_HEIGHT } from '../FilterCommentsModal';
import { CommentAvatar } from '../item/CommentAvatar';

type Props = { emoji: string; reactions: CommentReaction[]; onClose: () => void };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16, gap: 12 },
  name: { flex: 1, color: colors.texts.inputText },
}));

/** The members who reacted with an emoji. */
export const ReactionsModal = observer(function ReactionsModal({ emoji, reactions, onClose }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { membersById } = useStores().memberStore;
  const isTablet = useIsTablet();
  const { height } = useWindowDimensions();
  const [isVisible, setIsVisible] = useState(true);
  const members = reactions.filter((reaction) => reaction.emoji === emoji).map(({ member }) => member);
  const close = () => setIsVisible(false);
  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={close}
      onModalHide={onClose}
      isDefaultPaddings={false}
      height={isTablet ? TABLET_SHEET_HEIGHT : height * 0.8}
    >
      <ModalHeader
        hasTopBar
        leftComponent="none"
        rightComponent="close"
        titleTextTransform="none"
        title={t('comments.reaction-count', { count: members.length, $emoji: emoji })}
        onClose={close}
      />
      <ThinDivider />
      <ScrollView>
        <GrowingRows>
          {members.map((memberId) => (
            <View key={memberId} style={styles.row}>
              <CommentAvatar memberId={memberId} size={32} />
              <MediumFont numberOfLines={1} style={styles.name}>
                {membersById.get(memberId)?.fullName?.sys_root}
              </MediumFont>
            </View>
          ))}
        </GrowingRows>
      </ScrollView>
    </ModalWrapper>
  );
});
