/*
 * Draws the top bar of the field sheet from the state of the field hook. The title doubles as the
 * button for choosing another type, and turns into a plain hint where the type is fixed. The
 * presses are passed to the handlers of the parent, so the header itself changes nothing.
 */
import { observer } from 'mobx-react-lite';
import { Config } from '@/fields/Config';
import { useTranslation } from '@/i18n/useTranslation';
import { traitsOf } from '@/model/fields/fieldTypes';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { TooltipComponent } from '@/ui/feedback/TooltipComponent';
import { DropdownIcon, InfoCircle, MoreVerticalIcon } from '@/ui/icons/icons';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useFieldHook } from '../useFieldHook';

const useStyles = makeStyles(({ colors }) => ({
  type: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, color: colors.texts.regular },
}));

type Props = { handleClose: () => void; handleTypePress: () => void; handleMorePress: () => void };

/** The field's type, which opens the other types, and the menu of a stored field. */
export const Header = observer(function Header({ handleClose, handleTypePress, handleMorePress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const { fieldType, isModifyField, shouldCreateField } = useFieldHook();
  const { permissions } = useWorkspacePermissions();
  // The traits belong to the type the hook gives at this moment, so they are looked up anew in
  // each render.
  const { keepsType, isSystemField } = traitsOf(fieldType.name);
  // Shared by both variants of the button below.
  const label = (
    <MediumBoldFont numberOfLines={1} style={styles.label}>
      {t(Config(fieldType.name).label)}
    </MediumBoldFont>
  );
  // Only a stored field can be bound to its type. With `keepsType` set, a new field still gets the
  // dropdown, while a stored one gets the info icon and a button without `onPress`, wrapped in the
  // tooltip that gives the reason.
  const typeButton =
    isModifyField && keepsType ? (
      <TooltipComponent hint={t('solutions.edit.tooltip-modify-disabled')}>
        <Touchable testID="field-type-dropdown" style={styles.type}>
          {label}
          <InfoCircle size={16} fill={theme.colors.icon.lightGrey} />
        </Touchable>
      </TooltipComponent>
    ) : (
      <Touchable testID="field-type-dropdown" hitSlop={12} onPress={handleTypePress} style={styles.type}>
        {label}
        <DropdownIcon size={10} fill={color} />
      </Touchable>
    );
  // All four conditions must hold. A new field has nothing stored to act on, and
  // `shouldCreateField` is false for the columns of a sub-items field, so neither gets this menu.
  const hasMore = isModifyField && shouldCreateField && !isSystemField && permissions.canEditSolution;
  return (
    <ModalHeader
      hasTopBar
      leftComponent={isModifyField ? 'back' : 'none'}
      onCancel={handleClose}
      customTitle={typeButton}
      rightComponent={
        hasMore ? (
          <Touchable
            testID="field-more-button"
            accessibilityLabel={t('accessibility.more')}
            hitSlop={12}
            onPress={handleMorePress}
          >
            <MoreVerticalIcon size={24} fill={color} />
          </Touchable>
        ) : (
          'none'
        )
      }
    />
  );
});
