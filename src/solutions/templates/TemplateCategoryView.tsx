/*
 * Shows the name of the chosen category in a row which opens the sheet for choosing another. The
 * choice itself belongs to the parent: this component receives the id, looks up its name in the
 * store and passes a new id back. Its own state is only whether the sheet is open. It also places
 * the onboarding message about templates.
 */
import { observer } from 'mobx-react-lite';
import { linkingType } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useModalState } from '@/ui/hooks/useModalState';
import { AngleDownIcon } from '@/ui/icons/icons';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { TemplateCategoryModal } from './TemplateCategoryModal';

interface Props {
  selectedCategory: string;
  onCategorySelected: (category: string) => void;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    gap: 8,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  title: { flexShrink: 1, fontWeight: '500', color: colors.texts.inputText },
}));

/** The category whose templates are shown. */
export const TemplateCategoryView = observer(function TemplateCategoryView({
  selectedCategory,
  onCategorySelected,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { templateCategories } = useStores().solutionTemplateStore;
  const [isModalVisible, setIsModalVisible] = useModalState(false);
  // An id that is not in the store gives `undefined`, and the row then shows the featured title.
  // That covers the featured choice, as well as a category that is not loaded yet.
  const category = templateCategories.find(({ id }) => id === selectedCategory);
  // The onboarding modal gets a type but no visibility, so when it appears is not decided here and
  // does not depend on the category sheet.
  return (
    <>
      <Touchable testID="category-title" onPress={() => setIsModalVisible(true)} style={styles.row}>
        <MediumFont numberOfLines={1} style={styles.title}>
          {category?.name ?? t('categories.modal.featured')}
        </MediumFont>
        <AngleDownIcon size={14} fill={colors.texts.inputText} />
      </Touchable>
      <TemplateCategoryModal
        isModalVisible={isModalVisible}
        selectedCategory={selectedCategory}
        onClose={() => setIsModalVisible(false)}
        onCategorySelected={(chosen) => {
          // The sheet leaves closing to this callback, so both steps are needed: without the
          // second the choice would be made, but the sheet would stay over the templates.
          onCategorySelected(chosen);
          setIsModalVisible(false);
        }}
      />
      <OnboardingModal
        modalType={OnboardingModalTypes.CreateTemplate}
        title={t('solutions-add.onboarding-title-admin')}
        subtitle={t('solutions-add.onboarding-subtitle-admin')}
        learnMoreLink={linkingType.templateHelp}
      />
    </>
  );
});
