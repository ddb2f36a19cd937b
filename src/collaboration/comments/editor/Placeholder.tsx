import { observer } from 'mobx-react-lite';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useMayComment } from '../item/useCommentRights';

const HEIGHT = 70;

const useStyles = makeStyles(({ colors }) => ({
  bar: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.dividers.headerDivider,
  },
  text: { color: colors.texts.mediumGray },
}));

/** The bar that opens the editor for a new comment or reply. */
export const Placeholder = observer(function Placeholder({ isReplies }: { isReplies: boolean }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { commentStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  if (!useMayComment()) return null;
  return (
    <Touchable
      testID="new-comment"
      onPress={() => {
        commentStore.setEditComment('', isReplies);
        commentStore.setEditModalVisible(true);
      }}
      style={[styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }]}
    >
      <MediumFont numberOfLines={1} style={styles.text}>
        {t(
          isReplies
            ? 'comments.text-input-placeholder-replay'
            : 'comments.text-input-placeholder-no-comments',
        )}
      </MediumFont>
    </Touchable>
  );
});
