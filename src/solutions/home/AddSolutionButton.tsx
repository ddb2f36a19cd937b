import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { useTheme } from '@/ui/theme/useTheme';

/** The "add" button in the header of the home tab. */
export function AddSolutionButton() {
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  return (
    <Touchable
      testID="add-solution-icon"
      accessibilityLabel={t('solutions-list.add-solutions')}
      hitSlop={10}
      onPress={() => navigate(ModalScreens.solutionAdd)}
    >
      <AddIcon fill={main.light} />
    </Touchable>
  );
}
