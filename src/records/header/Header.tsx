import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { HeaderNavigation } from './HeaderNavigation';
import { HeaderTitle } from './HeaderTitle';
import { useRecordChannels } from './useRecordChannels';

type Props = { isCreateRecord: boolean; onBackPress: () => void };

const useStyles = makeStyles(({ colors }) => ({
  header: { paddingTop: 6, paddingBottom: 14, paddingRight: 4 },
  dark: { borderBottomWidth: 2, backgroundColor: colors.materialColorPalette.colorSurface },
}));

/** The top of the form. While it shows, the record's live channels are open. */
export const Header = observer(function Header(props: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  useRecordChannels(useRecordModalData().currentRecord?.id);
  return (
    <View
      style={[
        styles.header,
        isLightTheme
          ? { backgroundColor: adaptiveSolutionColor }
          : [styles.dark, { borderBottomColor: adaptiveSolutionColor }],
      ]}
    >
      <HeaderNavigation
        {...props}
        color={isLightTheme ? theme.colors.main.light : adaptiveSolutionColor}
        badgeColor={adaptiveSolutionColor}
      />
      <HeaderTitle color={theme.colors.main.light} />
    </View>
  );
});
