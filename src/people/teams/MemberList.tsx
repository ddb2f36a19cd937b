/*
 * Draws members as pressable rows, with an optional search, heading and footer. It holds nothing
 * but the search text: the caller passes the members in, learns of a press by the member's id, and
 * decides through renderMark what each row shows at its end. A changed choice therefore has to
 * come back through the props.
 */
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { FlashList } from '@/platform/FlashList';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useSearch } from '@/utils/useSearch';
import { Member } from '../directory/Member';
import { membersFilter } from '../directory/memberTexts';

type Props = {
  members: MemberModel[];
  /**
   * Gets the id of the pressed row's member. What a press means, such as adding or removing, is up
   * to the caller.
   */
  handleMemberPress: (memberId: string) => void;
  /**
   * Offers the search field. The field also stays while a text is typed, even if this turns false;
   * otherwise the rows would stay filtered with no way to clear the text.
   */
  hasSearch: boolean;
  /** Above the members. */
  label?: string;
  /** At the end of each row. */
  renderMark: (memberId: string) => ReactNode;
  /**
   * Gives way to the message about missing results while a search matches nobody.
   */
  FooterComponent?: ReactElement;
};

const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1 },
  search: { paddingTop: 12, paddingHorizontal: 16 },
  rows: { padding: 16 },
  label: { textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

/** Members to choose from, or those already chosen. */
export function MemberList({
  members,
  handleMemberPress,
  hasSearch,
  label,
  renderMark,
  FooterComponent,
}: Props) {
  // The list gets renderMark as extraData, because the marks can change while the members do not:
  // a new function makes the rows draw again. A null mark is replaced by an empty View.
  const styles = useStyles();
  const { t } = useTranslation();
  const [found, search, setSearch] = useSearch(members, '', undefined, membersFilter);
  // An empty list of members is not a failed search: with no text typed this is false, and the
  // footer is still shown.
  const isNotFound = search !== '' && found.length === 0;
  return (
    <View style={styles.list}>
      {hasSearch || search ? (
        <View style={styles.search}>
          <SearchInput value={search} onInputChange={setSearch} placeholder={t('common.search')} />
        </View>
      ) : null}
      <FlashList
        data={found}
        extraData={renderMark}
        keyExtractor={keyFromTop(({ id }) => id)}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
        ListHeaderComponent={
          label && members.length > 0 ? <ExtraSmallFont style={styles.label}>{label}</ExtraSmallFont> : null
        }
        ListFooterComponent={isNotFound ? <NoSearchResults /> : FooterComponent}
        renderItem={({ item }) => (
          <Member
            member={item}
            personalInfoFields={['email']}
            hasInviteBadge={false}
            handleMemberPress={handleMemberPress}
            RightComponent={renderMark(item.id) ?? <View />}
          />
        )}
      />
    </View>
  );
}
