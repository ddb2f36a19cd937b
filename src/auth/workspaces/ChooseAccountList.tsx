/*
 * Renders the workspaces as a radio group in which the current one is marked. It holds no state:
 * the parent filters the accounts, decides through `isSelected` which slug is current, and acts on
 * a tap through `selectAccount`. Slugs serve as keys and must therefore be unique in the list.
 */
import { Image } from 'expo-image';
import { ScrollView, View } from 'react-native';
import type { AccountModel } from '@/api/AccountService';
import { Touchable } from '@/ui/buttons/Touchable';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';

interface Props {
  accounts: AccountModel[];
  isSelected: (slug: string) => boolean;
  selectAccount: (slug: string) => void;
}

export function ChooseAccountList({ accounts, isSelected, selectAccount }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // Taps are handled by the rows even while the search keyboard is open; otherwise the first tap
  // would just close the keyboard.
  return (
    <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
      {accounts.map(({ slug, name, imageURL }) => {
        // One value drives the radio state, the colour of the name and the round box, so what is
        // announced and what is seen agree.
        const isMarked = isSelected(slug);
        return (
          <Touchable
            key={slug}
            accessibilityRole="radio"
            aria-checked={isMarked}
            onPress={() => selectAccount(slug)}
            style={styles.row}
          >
            {imageURL ? (
              <Image source={imageURL} accessibilityLabel="" style={styles.picture} />
            ) : (
              <View style={[styles.picture, styles.letter]}>
                <MediumFont style={styles.letterText}>{getInitials(name)}</MediumFont>
              </View>
            )}
            <MediumFont numberOfLines={1} style={[styles.name, isMarked && { color: colors.texts.link }]}>
              {name}
            </MediumFont>
            <RoundBox selected={isMarked} color={colors.icon.primary} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * `letter` is laid over `picture`, so initials fill the same 40 by 40 box as an image and the
 * names stay aligned.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  picture: { width: 40, height: 40, borderRadius: 10 },
  letter: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.icon.primary },
  letterText: { fontWeight: '600', color: colors.main.light },
  name: { flex: 1, color: colors.texts.title },
}));
