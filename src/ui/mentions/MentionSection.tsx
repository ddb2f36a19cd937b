/*
 * Shows a titled group of members or teams as radio buttons. The component keeps no selection of
 * its own: it compares each id with `selectedId` and reports a press through `onSelect`, so the
 * mark moves only when the parent passes a new id.
 */
import { Pressable, View } from 'react-native';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberTeamItem } from '../members/MemberTeamItem';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';

/**
 * Only what a row needs, so a team can be passed too if it is given the shape of a member's name.
 */
interface Item extends Pick<MemberModel, 'profileImage' | 'fullName'> {
  id: string;
}

type Props = {
  title: string;
  items: readonly Item[];
  selectedId: string;
  color: string;
  onSelect: (id: string) => void;
};

const useStyles = makeStyles(({ colors }) => ({
  section: { marginBottom: 16 },
  title: { marginBottom: 4, color: colors.texts.labelGray },
  pressed: { opacity: 0.6 },
}));

/** The members or teams that can be mentioned; renders nothing when there are none. */
export function MentionSection({ title, items, selectedId, color, onSelect }: Props) {
  // The hook has to run before the early return, because React requires the same hooks in every
  // render, including those with no items.
  const styles = useStyles();
  if (items.length === 0) return null;
  return (
    <View style={styles.section}>
      <SmallFont accessibilityRole="header" style={styles.title}>
        {title}
      </SmallFont>
      {items.map(({ id, profileImage, fullName }) => (
        <Pressable
          key={id}
          accessibilityRole="radio"
          aria-checked={id === selectedId}
          onPress={() => onSelect(id)}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <MemberTeamItem
            profileImage={profileImage}
            fullName={fullName}
            isSelected={id === selectedId}
            solutionColor={color}
          />
        </Pressable>
      ))}
    </View>
  );
}
