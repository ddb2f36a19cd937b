import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { NewCardLabel } from './NewCardLabel';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  button: {
    flex: 1,
    justifyContent: 'center',
    marginRight: 8,
    marginVertical: 4,
    borderRadius: 8,
    backgroundColor: isLightTheme
      ? colors.container.background
      : withAlpha(colors.materialColorPalette.colorSurface, 0.5),
  },
}));

/** The header of the last column, which opens the field's choices. */
export function KanbanAddColumnButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable testID="kanban-add-column" onPress={onPress} style={styles.button}>
      <NewCardLabel text={t('kanban-column.modals.add-a-column')} />
    </Touchable>
  );
}
