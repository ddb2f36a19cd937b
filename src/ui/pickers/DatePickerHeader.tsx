import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { capitalizeFirstLetter } from '@/utils/text';
import { Touchable } from '../buttons/Touchable';
import { DirectionalArrowIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 4,
  },
  title: { color: isLightTheme ? colors.texts.darkBlue : colors.main.light },
  arrows: { flexDirection: 'row' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));

export interface DatePickerHeaderProps {
  title: string;
  solutionColor: string;
  onSwipeCalendar: (direction: 'left' | 'right') => void;
}

export function DatePickerHeader({ title, solutionColor, onSwipeCalendar }: DatePickerHeaderProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View testID="kavro-date-picker" style={styles.row}>
      <MediumFont accessibilityRole="header" style={styles.title}>
        {capitalizeFirstLetter(title)}
      </MediumFont>
      <View style={styles.arrows}>
        {(['left', 'right'] as const).map((direction) => (
          <Touchable
            key={direction}
            testID={`kavro-date-picker-${direction}`}
            accessibilityLabel={t(
              direction === 'left' ? 'accessibility.previous-month' : 'accessibility.next-month',
            )}
            onPress={() => onSwipeCalendar(direction)}
            style={styles.arrow}
          >
            <DirectionalArrowIcon direction={direction} fill={solutionColor} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}
