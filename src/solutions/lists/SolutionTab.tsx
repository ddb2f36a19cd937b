import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { pressedState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { FAIcon } from '@/ui/icons/FAIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { StarAnimation } from './StarAnimation';

interface Props {
  name: string;
  iconName: string;
  iconColor: string;
  membersCount?: number;
  isFavorite: boolean;
  onPress: () => void;
  onStarPress: () => void;
}

export const useCardStyles = makeStyles(({ colors, isLightTheme }) => ({
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 72,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
    boxShadow: isLightTheme ? '0px 1px 3px rgba(41, 52, 68, 0.08)' : undefined,
  },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', padding: 12 },
  texts: { flex: 1, marginLeft: 12 },
  name: { fontWeight: '500', color: colors.texts.inputText },
  details: { marginTop: 2, fontWeight: '400', color: colors.texts.mediumGray },
  side: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 14 },
}));

/** The card of a solution on the home tabs. */
export function SolutionTab({
  name,
  iconName,
  iconColor,
  membersCount = 0,
  isFavorite,
  onPress,
  onStarPress,
}: Props) {
  const { t } = useTranslation();
  const styles = useCardStyles();
  const { adaptiveSolutionColor } = useColorDarkMode(iconColor);
  const starLabel = t(isFavorite ? 'solutions.menu.remove-starred' : 'solutions.menu.add-starred');
  return (
    <View style={styles.card}>
      <Touchable testID={`solution-item${name}`} onPress={onPress} style={styles.open}>
        <FAIcon iconName={iconName} iconColor={adaptiveSolutionColor} iconSize={24} />
        <View style={styles.texts}>
          <MediumFont numberOfLines={2} style={styles.name}>
            {name}
          </MediumFont>
          <MembersCount count={membersCount} />
        </View>
      </Touchable>
      <Touchable
        testID="add-to-stared"
        accessibilityLabel={`${starLabel}: ${name}`}
        {...pressedState(isFavorite)}
        onPress={onStarPress}
        style={styles.side}
      >
        <StarAnimation isFavorite={isFavorite} />
      </Touchable>
    </View>
  );
}

const MembersCount = observer(function MembersCount({ count }: { count: number }) {
  const { t } = useTranslation();
  const styles = useCardStyles();
  const { isMembersFetching } = useStores().memberStore;
  if (isMembersFetching) return <RectangleSkeleton count={1} width="50%" height={20} marginBottom={0} />;
  return <SmallFont style={styles.details}>{t('home.member', { count })}</SmallFont>;
});
