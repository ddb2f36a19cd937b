import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { MenuIcon, PlusIcon, ViewsIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

type Props = {
  label: string;
  areDetailsShown: boolean;
  /** Undefined while there are no files. */
  onToggle?: () => void;
  onAdd?: () => void;
};

const useStyles = makeStyles(() => ({
  // In the same line as the field's title.
  panel: { position: 'absolute', top: -24, right: 0, zIndex: 1, flexDirection: 'row', gap: 24 },
}));

/** The buttons to change how files are displayed, and to add some. */
export function DisplayPanel({ label, areDetailsShown, onToggle, onAdd }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { regentGray } = useTheme().currentTheme.colors.icon;
  const ModeIcon = areDetailsShown ? ViewsIcon : MenuIcon;
  return (
    <View style={styles.panel}>
      {onToggle ? (
        <Touchable
          testID="display-mode-button"
          accessibilityLabel={t(areDetailsShown ? 'accessibility.show-tiles' : 'accessibility.show-details')}
          hitSlop={12}
          onPress={onToggle}
        >
          <ModeIcon size={20} fill={regentGray} />
        </Touchable>
      ) : null}
      {onAdd ? (
        <Touchable
          testID="add-files-and-images-plus"
          accessibilityLabel={`${t('common.add')}: ${label}`}
          hitSlop={12}
          onPress={onAdd}
        >
          <PlusIcon size={20} fill={regentGray} />
        </Touchable>
      ) : null}
    </View>
  );
}
