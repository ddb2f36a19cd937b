import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { statusBar } from '@/platform/statusBar';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { InviteMember } from '@/ui/registers/workspaceParts';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { Link } from './Link';
import { moreIcons } from './moreIcons';
import { ProfileHeader } from './ProfileHeader';
import { useMoreTab } from './useMoreTab';

const useStyles = makeStyles(({ colors, isTablet }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { ...centredContent, paddingVertical: 24, paddingHorizontal: isTablet ? 144 : 16 },
}));

/**
 * The "More" tab: the member's profile, and everything about the workspace and the app without a tab of its
 * own.
 */
export const SolutionsMore = observer(function SolutionsMore() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isAdmin, isViewOnly } = useWorkspacePermissions();
  const { colorSchemeName } = useStores().userPreferencesStore;
  const [isInvitationVisible, setIsInvitationVisible] = useState(false);
  const { admin, user } = useMoreTab(setIsInvitationVisible, colorSchemeName);
  useFocusEffect(useCallback(() => statusBar.setContent('light'), []));

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <ProfileHeader />
        {(isAdmin && !isViewOnly ? admin : user).map(({ locale, rightLabel, ...entry }) => (
          <Link
            key={locale}
            {...entry}
            icon={moreIcons[locale]}
            title={t(`solutions.more.${locale}`)}
            rightLabel={t(rightLabel)}
          />
        ))}
      </ScrollView>
      <InviteMember
        isVisible={isInvitationVisible}
        setIsVisible={setIsInvitationVisible}
        isCalledFromModals
      />
    </View>
  );
});
