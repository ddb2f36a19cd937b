/*
 * Renders the components that only present something, such as avatars, tags, badges, icons,
 * formatted text and placeholders, each with sample values written here. It keeps no state of its
 * own; colours come from the current theme, so they follow a switch of scheme. Some rows are
 * generated from the keys or values of the components' own tables, so a new avatar size or file
 * format appears without a change here. The last two placeholders stand directly in the section,
 * without a captioned example around them.
 */
import type { FileObject } from '@/utils/FileObject';
import { Tag } from '../choices/Tag';
import { Tags } from '../choices/Tags';
import { Badge, BadgeMedium } from '../feedback/Badge';
import { EmptyListPlaceholder } from '../feedback/EmptyListPlaceholder';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { RectangleSkeleton } from '../feedback/RectangleSkeleton';
import { FileIcon } from '../files/FileIcon';
import { FORMATS_ICON, IconPreview } from '../files/IconPreview';
import { FAIcon } from '../icons/FAIcon';
import { FAIconAnimated } from '../icons/FAIconAnimated';
import { Illustration } from '../icons/illustrations';
import { AvatarEmail, AvatarGroup, AvatarPlaceholder } from '../members/avatars';
import { AvatarSize } from '../members/AvatarSize';
import { ProfileAvatar } from '../members/ProfileAvatar';
import { UserAvatar } from '../members/UserAvatar';
import { InlineHtml } from '../rich-text/InlineHtml';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

/**
 * Covers paragraphs, inline styles, a highlight, an ordered list nested in another, and a picture.
 * InlineHtml gets a renderPicture callback that returns a skeleton, so the sample needs no real
 * image.
 */
const richExample =
  '<p>Only the <b>words</b> and <em>plain styles</em> of a text, with <mark>highlights</mark>.</p>' +
  '<ol><li>Lists<ol><li>inside</li><li>lists</li></ol></li><li>and pictures</li></ol><img src="">';

/**
 * Each name is also a React key, so keep them unique. The last one is deliberately not an icon
 * name, to show what FAIcon draws for a name that it does not know.
 */
const solutionIconNames = [
  'fan',
  'briefcase',
  'users',
  'truck',
  'rocket',
  'mug-hot',
  'heart-pulse',
  'no such icon',
];
/**
 * Fills in the fields that FileObject requires, so that a caller gives just the type and the name.
 * The handle is the same for each result, so it cannot tell two of these files apart.
 */
const file = (file_type: string, filename: string): FileObject => ({
  file_type,
  handle: 'sample',
  metadata: { filename, container: '', key: '', mimetype: '', size: 0 },
  transform_options: {},
});

/**
 * The avatar group gets five members with a max of three, which shows how it treats the surplus.
 * Initials are the keys there, so they must differ. Avatars and profile avatars also appear
 * without a name or initials, to show their fallback.
 */
export function DisplaySection() {
  const { colors } = useTheme().currentTheme;
  // In the icon row the index picks both colour and border: "briefcase" has index 1, so it gets
  // the second solution colour and a border, while "users" at index 2 gets the third and none. The
  // remainder by 10 keeps the index below ten, and the non-null assertion relies on the theme
  // having a solution colour at each index reached; with eight names that is 0 to 7.
  return (
    <Section title="Display">
      <Example name="UserAvatar" isRow>
        {Object.values(AvatarSize).map((size) => (
          <UserAvatar key={size} size={size} userName="AL" />
        ))}
        <UserAvatar size={AvatarSize.xl} />
        <AvatarEmail size={AvatarSize.xl} />
        <AvatarPlaceholder size={AvatarSize.xl} />
        <AvatarGroup size={AvatarSize.l} max={3}>
          {['AL', 'GH', 'KJ', 'MH', 'DV'].map((initials) => (
            <UserAvatar key={initials} size={AvatarSize.l} userName={initials} hasBorder />
          ))}
        </AvatarGroup>
      </Example>
      <Example name="ProfileAvatar" isRow>
        <ProfileAvatar initials="AL" />
        <ProfileAvatar initials="AL" isInvited />
        <ProfileAvatar initials="AL" shouldShowSmallText size={{ width: 32, height: 32 }} />
        <ProfileAvatar
          initials="T"
          shouldShowSmallText
          circleColor="#17C4C4"
          size={{ width: 32, height: 32 }}
        />
        <ProfileAvatar shouldShowSmallText size={{ width: 32, height: 32 }} />
      </Example>
      <Example name="Tag, Tags" isRow>
        <Tag label="urgent" />
        <Tag label="customers" size="m" hasDeleteButton />
        <Tags tags={['design', 'research', 'a rather long tag']} shouldWrap />
      </Example>
      <Example name="Badge, BadgeMedium" isRow>
        <Badge value={7} />
        <Badge value={128} color="#FFFFFF" backgroundColor={colors.main.error} />
        <BadgeMedium value="12 members" />
      </Example>
      <Example name="FAIcon, FAIconAnimated" isRow>
        {solutionIconNames.map((name, index) => (
          <FAIcon
            key={name}
            iconName={name}
            iconColor={Object.values(colors.solution)[index % 10]!.base.primary}
            shouldAddBorder={index % 2 === 1}
          />
        ))}
        <FAIconAnimated iconName="rocket" iconColor={colors.solution.purple.base.primary} />
      </Example>
      <Example name="IconPreview, FileIcon" isRow>
        {Object.keys(FORMATS_ICON).map((key) => (
          <IconPreview key={key} type={key} width={40} height={48} />
        ))}
        <FileIcon file={file('other', 'notes.md')} size="medium" />
      </Example>
      <Example name="InlineHtml">
        <InlineHtml html={richExample} renderPicture={() => <RectangleSkeleton count={1} />} />
      </Example>
      <Example name="RectangleSkeleton">
        <RectangleSkeleton count={2} />
      </Example>
      <NoSearchResults />
      <EmptyListPlaceholder
        withPadding
        image={<Illustration sign="star" />}
        title="Nothing starred yet"
        subtitle="Star a solution, a report or a record, and you will find it here."
        learnMoreLink="helpStarred"
      />
    </Section>
  );
}
