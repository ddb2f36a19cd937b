import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { Illustration } from '@/ui/icons/illustrations';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** A press takes the focus from a text field, as in the list. */
export const NoComments = observer(function NoComments() {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  return (
    <Pressable
      testID="no-comments"
      role="none"
      accessible={false}
      tabIndex={-1}
      onPress={() => fieldStore.triggerRichTextBlur()}
      style={styles.fill}
    >
      <EmptyListPlaceholder
        withPadding
        image={<Illustration sign="comment" />}
        title={t('comments.no-comments.title')}
        subtitle={t('comments.no-comments.description')}
        learnMoreLink="helpRecordComments"
      />
    </Pressable>
  );
});
