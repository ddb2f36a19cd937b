/*
 * Fills the template list when it has nothing to show: a picture, a title and a subtitle, with one
 * button below whose action the caller supplies.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '@/ui/buttons/AppButton';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { Illustration } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';

/**
 * The width includes the padding. On a wide screen the button has 343 - 2 × 16 = 311 left; on one
 * 320 wide, 320 - 32 = 288.
 */
const useStyles = makeStyles(() => ({
  block: { alignItems: 'center', paddingVertical: 32 },
  button: { width: '100%', maxWidth: 343, marginTop: 24, paddingHorizontal: 16 },
}));

/** When the search finds no template, offers to create a solution from scratch. */
export function EmptyTemplateSearch({ onEmptyAction }: { onEmptyAction: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <EmptyListPlaceholder
        withPadding
        image={<Illustration sign="search" />}
        title={t('solutions-add.empty-template-list-title')}
        subtitle={t('solutions-add.empty-template-list-desc')}
      />
      <View style={styles.button}>
        <AppButton title={t('solutions-add.request-template')} onPress={onEmptyAction} />
      </View>
    </View>
  );
}
