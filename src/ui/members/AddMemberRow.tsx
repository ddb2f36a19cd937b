import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { PlusIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    marginTop: 14,
    marginHorizontal: 18,
    marginBottom: 32,
  },
  label: { marginLeft: 6, textTransform: 'uppercase' },
}));

/** The row below a member list that invites someone. */
export function AddMemberRow({ color, onPress }: { color: string; onPress: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable testID="add-member-button" hitSlop={12} onPress={onPress} style={styles.row}>
      <PlusIcon withBorder size={20} fill={color} />
      <SmallFont style={[styles.label, { color }]}>{t('user-field.modal.add-new')}</SmallFont>
    </Touchable>
  );
}
