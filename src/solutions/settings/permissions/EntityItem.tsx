/*
 * Shows a person's picture, name and access level in a row that fills the width its parent leaves.
 * It is purely for display: presses and the arrow belong to the surrounding row. Teams come in the
 * same `Person` shape as members, so one component serves both.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName, hasName } from '@/model/people/getShownName';
import type { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { permissionRoles } from '@/model/solutions/permissionRoles';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { UserAvatar } from '@/ui/members/UserAvatar';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { getProfileImageURL } from '@/utils/fileAddresses';
import { getInitials } from '@/utils/text';
import type { Person } from './Person';

const useStyles = makeStyles(({ colors }) => ({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  name: { color: colors.texts.inputText },
  access: { color: colors.texts.gray },
}));

/** A team or member with its access level. */
export function EntityItem({
  person,
  permissionLevel,
}: {
  person: Person;
  /**
   * Used as the key into `permissionRoles`, whose `title` is a translation key and not yet the
   * text to display.
   */
  permissionLevel: PermissionAccess;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  // A missing full name yields two empty strings, so `getInitials` still receives text.
  const { first_name: firstName = '', last_name: lastName = '' } = person.fullName ?? {};
  // Stays undefined for a person without a name and for a level that `permissionRoles` doesn't
  // contain. The second line is then left out.
  const access = hasName(person) ? permissionRoles[permissionLevel]?.title : undefined;
  return (
    <View testID="entity-item" style={styles.row}>
      <UserAvatar
        size={AvatarSize.l}
        src={getProfileImageURL(person.profileImage?.[0], 300, 300, true)}
        userName={getInitials(firstName, lastName)}
      />
      <View style={styles.texts}>
        <MediumFont numberOfLines={1} style={styles.name}>
          {getShownName(person)}
        </MediumFont>
        {access ? <ExtraSmallFont style={styles.access}>{t(access)}</ExtraSmallFont> : null}
      </View>
    </View>
  );
}
