import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ArrowRight } from '../icons/ArrowRight';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '../theme/typography';
import type { DescriptionItem } from './ActionItemDescription';
import { ActionListItem } from './ActionListItem';

export interface ReportSettingsItem {
  name: string;
  icon: ReactNode;
  onPress?: () => void;
  /** The current value, shown before the arrow. */
  selectedParam?: string;
  /** The summary under the name. */
  descriptionItems?: readonly DescriptionItem[];
  /** Disables the row, and shows a badge in place of the arrow. */
  comingSoon?: boolean;
  /** The badge's text; "Coming Soon" by default. */
  comingSoonText?: string;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: withAlpha(colors.texts.disabledText, isLightTheme ? 0.3 : 0.2),
  },
  // White would be unreadable on the light badge.
  badgeText: { color: colors.texts.mediumGray },
  value: { color: colors.texts.gray },
}));

/** A view setting in a list: its name, a summary of its current value, and an arrow to its editor. */
export function ReportSettingsRender({ item }: { item: ReportSettingsItem }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { name, icon, onPress, descriptionItems, selectedParam, comingSoon = false, comingSoonText } = item;
  return (
    <ActionListItem
      item={{ title: name, icon, onPress, descriptionItems }}
      isDisabled={comingSoon}
      comingSoon={comingSoon}
      rightComponent={
        comingSoon ? (
          <View style={styles.badge}>
            <ExtraSmallFont style={styles.badgeText}>
              {comingSoonText ?? t('common.coming-soon')}
            </ExtraSmallFont>
          </View>
        ) : (
          <ArrowRight>
            {selectedParam ? <SmallFont style={styles.value}>{selectedParam}</SmallFont> : null}
          </ArrowRight>
        )
      }
    />
  );
}
