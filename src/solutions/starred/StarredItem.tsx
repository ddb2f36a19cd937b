import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { MoreVerticalIcon } from '@/ui/icons/icons';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useCardStyles } from '../lists/SolutionTab';
import { StarredIcon, type StarredIconProps } from './StarredIcon';

type Props = StarredIconProps & { name: string; onPress: () => void; onPressMenu: () => void };

export function StarredItem({ name, onPress, onPressMenu, ...icon }: Props) {
  const { t } = useTranslation();
  const styles = useCardStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <View style={styles.card}>
      <Touchable testID={`stared-item${name}`} onPress={onPress} style={styles.open}>
        <StarredIcon {...icon} />
        <View style={styles.texts}>
          <MediumFont numberOfLines={2} style={styles.name}>
            {name}
          </MediumFont>
          {icon.isRecord || icon.isReport ? (
            <SmallFont numberOfLines={1} style={styles.details}>
              {icon.solution.name}
            </SmallFont>
          ) : null}
        </View>
      </Touchable>
      <Touchable
        testID={`${name} Starred`}
        accessibilityLabel={`${t('accessibility.more')}: ${name}`}
        hitSlop={10}
        onPress={onPressMenu}
        style={styles.side}
      >
        <MoreVerticalIcon size={20} fill={colors.texts.mediumGray} />
      </Touchable>
    </View>
  );
}
