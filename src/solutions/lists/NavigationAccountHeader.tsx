import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { AngleDownIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ accents }) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 48,
    paddingHorizontal: 16,
    gap: 6,
  },
  title: { flexShrink: 1, fontWeight: '500', color: accents.link },
}));

/** The workspace's name; a press opens the list of workspaces. */
export function NavigationAccountHeader({ title, action }: { title?: string; action?: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <View style={centredContent}>
      <Touchable testID="navigation-title" onPress={action} style={styles.line}>
        <MediumFont numberOfLines={1} style={styles.title}>
          {title || t('navigation.app-name')}
        </MediumFont>
        {action ? <AngleDownIcon size={12} fill={colors.texts.link} /> : null}
      </Touchable>
    </View>
  );
}
