import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { DropdownIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import type { KanbanGroupModel } from './kanbanData';

interface Props {
  section: KanbanGroupModel;
  isOpen: boolean;
  onPress: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', height: '100%', paddingHorizontal: 12 },
  arrow: { width: 12, alignItems: 'center', marginRight: 8 },
  closedArrow: { transform: [{ rotate: '-90deg' }] },
  title: { flexShrink: 1, fontWeight: '500' },
  count: { flexShrink: 0, marginLeft: 12, color: colors.texts.gray },
}));

/** The title of a swimlane; a press folds or unfolds it. */
export function KanbanSectionHeader({ section, isOpen, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable testID="kanban-section-header" aria-expanded={isOpen} onPress={onPress} style={styles.line}>
      <View style={[styles.arrow, !isOpen && styles.closedArrow]}>
        <DropdownIcon fill={colors.texts.gray} />
      </View>
      <SmallFont numberOfLines={1} style={styles.title}>
        {section.title}
      </SmallFont>
      <SmallFont numberOfLines={1} style={styles.count}>
        {t('record-grouping.group-records-size-title', { count: section.itemLength })}
      </SmallFont>
    </Touchable>
  );
}
