import { observer } from 'mobx-react-lite';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { CheckCircle } from '@/ui/lists/CheckCircle';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { commentFilterOptions } from './commentSections';
import { useComments } from './useComments';

/** The height of the sheets of this folder on tablets. */
export const TABLET_SHEET_HEIGHT = 686;

type Props = { isVisible: boolean; onClose: () => void };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16, gap: 8 },
  title: { color: colors.texts.inputText },
  count: { flex: 1, color: colors.texts.mediumGray },
}));

/** Chooses the section of the comment list. */
export function FilterCommentsModal({ isVisible, onClose }: Props) {
  const isTablet = useIsTablet();
  const { height } = useWindowDimensions();
  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      height={isTablet ? TABLET_SHEET_HEIGHT : height * 0.9}
    >
      <SectionList onClose={onClose} />
    </ModalWrapper>
  );
}

const SectionList = observer(function SectionList({ onClose }: { onClose: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { commentStore } = useStores();
  const { commentsSections } = useComments();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <>
      <ModalHeader title={t('comments.comments')} rightComponent="none" onCancel={onClose} />
      <ThinDivider />
      <ScrollView>
        {commentFilterOptions.map(({ title, section }) => (
          <Touchable
            key={section}
            testID={`comments-section-${section}`}
            accessibilityRole="radio"
            aria-checked={section === commentStore.section}
            onPress={() => {
              commentStore.changeSection(section);
              onClose();
            }}
            style={styles.row}
          >
            <MediumFont style={styles.title}>{t(title)}</MediumFont>
            <MediumFont style={styles.count}>{`(${commentsSections[section].length})`}</MediumFont>
            {section === commentStore.section ? (
              <CheckCircle selected isDisabled color={adaptiveSolutionColor} />
            ) : null}
          </Touchable>
        ))}
      </ScrollView>
    </>
  );
});
