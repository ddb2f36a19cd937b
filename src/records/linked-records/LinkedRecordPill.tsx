import { View } from 'react-native';
import { getTitle } from '@/fields/getTitle';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { RecordModel } from '@/model/records/RecordModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = {
  record: RecordModel;
  onPress: () => void;
  /** Absent where links stay as they are. */
  onRemove?: () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    borderRadius: 8,
    backgroundColor: Colors.linkedRecordFieldColor,
  },
  title: { flexShrink: 1, minHeight: 36, justifyContent: 'center', paddingHorizontal: 12 },
  text: { color: colors.main.dark },
  remove: { width: 44, height: 36, alignItems: 'center', justifyContent: 'center' },
}));

/** A linked record as a pill with its title. */
export function LinkedRecordPill({ record, onPress, onRemove }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const title = getTitle(record) || t('record.default-title');
  return (
    <View style={styles.pill}>
      <Touchable testID={`linked-record${title}`} onPress={onPress} style={styles.title}>
        <SmallFont numberOfLines={1} style={styles.text}>
          {title}
        </SmallFont>
      </Touchable>
      {onRemove ? (
        <Touchable
          testID="linked-record-delete-button"
          accessibilityLabel={t('accessibility.remove-item', { name: title })}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={onRemove}
          style={styles.remove}
        >
          <CloseIcon size={12} fill={Colors.bGrey} />
        </Touchable>
      ) : null}
    </View>
  );
}
