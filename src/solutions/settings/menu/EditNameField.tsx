/*
 * Shows the name field with the solution's icon, followed by rows for the guide, access,
 * duplicating and deleting. The typed name belongs to EditSolution and passes through here in both
 * directions, so nothing in this component saves it. Most rows only set the current modal in
 * solutionCurrentModalStore, and the components that EditSolution renders beside this one show the
 * result. The icon opens a separate sheet instead, and deleting is left to useDeleteSolution.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { Loader } from '@/ui/feedback/Loader';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import { FAIcon } from '@/ui/icons/FAIcon';
import { DuplicateIcon, LockIcon, RemoveIcon, SolutionDescriptionIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { ImageArrowCell } from '@/ui/lists/ImageArrowCell';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { trimTyped } from '@/utils/typedTexts';
import { GuideIcon } from '../settingsIcons';
import { EditNameTextField } from './EditNameTextField';
import { useDeleteSolution } from './useDeleteSolution';
import { useEditSolutionModalHeader } from './useEditSolutionModalHeader';

interface Props {
  /**
   * The text as typed, untrimmed and possibly empty.
   */
  newSolutionName: string;
  onChangeName: (name: string) => void;
}

const ROW_SPACE = 24;

/**
 * The box has its border of 2 even while the name is valid, only transparent, so turning it red
 * for a missing name does not shift the content.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  content: { paddingHorizontal: 16, paddingVertical: 16 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    paddingHorizontal: 7,
    gap: 10,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: isLightTheme ? colors.container.background : colors.container.fieldBackground,
  },
  emptyBox: { borderColor: colors.main.error },
  picture: { marginRight: 8 },
  error: { marginTop: 6 },
  divider: { marginTop: 20, marginBottom: 20 },
  secondDivider: { marginBottom: 20 },
}));

/** The body of the solution menu. */
export const EditNameField = observer(function EditNameField({ newSolutionName, onChangeName }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { solutionCurrentModalStore } = useStores();
  // Read inside an observer, so the member count on the access row follows when EditSolution has
  // fetched the solution again.
  const { currentSolution } = useCurrentSolution();
  // Without this permission the row for duplicating is left out altogether, not just disabled.
  const { canAddSolution } = useWorkspacePermissions().permissions;
  const openSheet = useOpenSheet();
  const confirmDrop = useConfirmDrop();
  const { logoColor, logoIcon } = useEditSolutionModalHeader();
  const { title: deleteTitle, isDeleting, confirmDelete } = useDeleteSolution();
  // A name of which trimTyped leaves nothing counts as missing. That turns the border red, shows
  // the error and stops the icon from opening the colour sheet.
  const hasName = trimTyped(newSolutionName) !== '';
  // Returns a handler instead of acting at once, so it can be given to onPress during render. Code
  // that wants the modal immediately has to call the result too, as openDuplicate does.
  const open = (modal: Modal) => () => solutionCurrentModalStore.setCurrentModal(modal);
  // Without a name the tap is ignored. The other rows have no such condition.
  const openColors = () => {
    if (hasName) openSheet(Modal.changeColorSolution);
  };
  // Compares the raw text, so even an added space at the end of the stored name counts as typed
  // and leads to the question first.
  const openDuplicate = () => {
    // The copy replaces this menu, and with it what was typed.
    if (newSolutionName === currentSolution.name) open(Modal.duplicateSolution)();
    else
      confirmDrop(() => {
        // Puts the stored name back before the modal changes, so that the dropped text does not
        // remain as an entered name in EditSolution, which would save it on closing.
        onChangeName(currentSolution.name);
        open(Modal.duplicateSolution)();
      });
  };

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <View style={[styles.box, !hasName && styles.emptyBox]}>
        <FAIcon
          iconName={logoIcon}
          iconColor={logoColor}
          containerSize={42}
          iconSize={24}
          shouldAddBorder
          accessibilityLabel={t('solution-edit.solution-edit-icon')}
          onPress={openColors}
        />
        <EditNameTextField newSolutionName={newSolutionName} onChangeName={onChangeName} />
        <View style={styles.picture}>
          <SolutionDescriptionIcon fill={colors.icon.lightGrey} />
        </View>
      </View>
      {hasName ? null : (
        <ErrorText Font={SmallFont} style={styles.error}>
          {t('validation-errors.name')}
        </ErrorText>
      )}
      <ThinDivider style={styles.divider} />
      <ImageArrowCell
        name={t('solution-edit.description')}
        touchLabel="SolutionGuideButton"
        bottomPadding={ROW_SPACE}
        onPress={open(Modal.solutionInfo)}
      >
        <GuideIcon fill={logoColor} />
      </ImageArrowCell>
      <ImageArrowCell
        name={t('solution-edit.permissions.title')}
        touchLabel="PermissionSolutionButton"
        bottomPadding={ROW_SPACE}
        badgeValue={currentSolution.members_count}
        logoColor={logoColor}
        onPress={open(Modal.solutionPermission)}
      >
        <LockIcon fill={logoColor} />
      </ImageArrowCell>
      {canAddSolution ? (
        <ImageArrowCell
          name={t('solution-edit.duplicate-sol')}
          touchLabel="DuplicateSolutionButton"
          bottomPadding={ROW_SPACE}
          onPress={openDuplicate}
        >
          <DuplicateIcon fill={logoColor} />
        </ImageArrowCell>
      ) : null}
      <ThinDivider style={styles.secondDivider} />
      <ImageArrowCell
        name={deleteTitle}
        touchLabel="DeleteSolutionButton"
        isDanger
        withArrow={false}
        onPress={confirmDelete}
      >
        <RemoveIcon fill={Colors.custom10} />
      </ImageArrowCell>
      {isDeleting ? <Loader /> : null}
    </ScrollView>
  );
});
