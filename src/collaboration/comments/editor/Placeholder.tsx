import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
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

type Props = {
  isReplies: boolean;
  /** Nobody can reply to a comment that was deleted: the bar says so. */
  isDeleted?: boolean;
};

/** The bar that opens the editor for a new comment or reply. */
export const Placeholder = observer(function Placeholder({ isReplies, isDeleted = false }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { commentStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  if (!useMayComment()) return null;
  const style = [styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }];
  if (isDeleted) {
    return (
      <View style={style}>
        <MediumFont style={styles.text}>
          {t('solution-edit.no-longer-available', { $name: t('comments.nav-bar.comment') })}
        </MediumFont>
      </View>
    );
  }
  return (
    <Touchable
      testID="new-comment"
      onPress={() => {
        commentStore.setEditComment('', isReplies);
        commentStore.setEditModalVisible(true);
      }}
      style={style}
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
