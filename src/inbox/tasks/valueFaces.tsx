/*
 * Draws a priority as a flag with its name, and a status as a coloured pill. Both build their
 * translation key from the value itself, so a new value needs a text under that key.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkStatus } from '@/model/inbox/MyWorkStatus';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { PriorityFlag } from '../my-work/workIcons';
import { statusColor } from '../my-work/workLooks';

const useStyles = makeStyles(({ colors }) => ({
  priority: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { color: colors.texts.inputText },
  pill: { minHeight: 24, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 4 },
}));

/**
 * The type rules out `noPriority`, so a caller has to decide for itself what to show for a task
 * without a priority.
 */
export function PriorityFace({ priority }: { priority: Exclude<MyWorkPriority, 'noPriority'> }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.priority}>
      <PriorityFlag priority={priority} size={18} />
      <MediumFont style={styles.name}>{t(`my-work.groupByPriority.${priority}`)}</MediumFont>
    </View>
  );
}

export function StatusFace({ status }: { status: MyWorkStatus }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Fills the pill and also determines the text colour, so that the two stay matched when a status
  // gets another colour.
  const color = statusColor[status];
  return (
    <View style={[styles.pill, { backgroundColor: color }]}>
      <SmallFont style={{ color: getTextColorOn(color) }}>{t(`my-work.status.${status}`)}</SmallFont>
    </View>
  );
}
