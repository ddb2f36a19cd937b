/*
 * Shows the vote count with a round check mark, and toggles the current member's vote in the
 * record form. The form holds the edited value and also the stored record, and a press compares
 * the two to choose between computing a new value and putting the stored one back. If the field's
 * settings allow it and there are votes, a link below opens a sheet with the voters.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useVote } from '@/cells/parts/useVote';
import { readVotes } from '@/fields/configs/VoteFieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { getSetting } from '@/model/fields/missingSettings';
import { ModalScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { pressedState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { CheckMarkIcon } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

const useStyles = makeStyles(({ colors }) => ({
  vote: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44, gap: 10 },
  pressed: { opacity: 0.6 },
  mark: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.container.pillBackground,
  },
  text: { fontWeight: '400' },
  link: { alignSelf: 'flex-start', minHeight: 32, justifyContent: 'center' },
}));

/** A press adds or removes the member's vote. */
export const VoteFieldControl = observer(function VoteFieldControl({
  field,
  editable = true,
}: FieldControlProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const form = useRecordForm();
  const { memberStore, voteSummaryStore } = useStores();
  const openSheet = useOpenSheet();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  // The edited value, which may differ from the stored record that toggleVote reads.
  const value = readVotes(form.getValue(field.slug));
  const { hasVoted, onVote, getSummaryMember } = useVote(value, field.slug, field.params);
  const color = getSetting('votefield', field.params, 'color');

  const toggleVote = () => {
    // Read at the time of the press, from the stored record and not from the edited value, because
    // a vote that was just removed is no longer in the edited value.
    const stored = readVotes(form.storedRecord[field.slug]);
    // Example: member 7 has a stored vote. The first press finds hasVoted true and writes the
    // result of onVote without it. The second finds hasVoted false but isStored true, so the
    // stored value goes back whole. A member without a stored vote goes through onVote both times.
    const isStored = stored.votes.some((vote) => vote.user_id === memberStore.currentMemberId);
    // A vote that is taken back by mistake and given again keeps its date.
    form.setValue(field.slug, isStored && !hasVoted ? stored : onVote(value, hasVoted));
  };

  // The summary is put into the store before the sheet is opened, since openSheet is given only
  // the route. The link sits outside the Pressable, so a press on it does not toggle the vote.
  const showVotes = () => {
    voteSummaryStore.setVoteModalSummary(getSummaryMember(value.votes));
    openSheet(ModalScreens.voteRecordModal);
  };
  return (
    <FieldWrapper field={field}>
      <Pressable
        testID="vote-field"
        accessibilityRole="button"
        {...pressedState(hasVoted)}
        // While the members are loading, nobody knows whose vote it would be.
        disabled={!editable || !memberStore.currentMemberId}
        onPress={toggleVote}
        style={({ pressed }) => [styles.vote, pressed && styles.pressed]}
      >
        <View style={[styles.mark, hasVoted && { backgroundColor: color, borderColor: color }]}>
          {hasVoted ? <CheckMarkIcon width={11} fill={getTextColorOn(color)} /> : null}
        </View>
        <MediumFont style={styles.text}>
          {titleCase(t('field-types.vote.totalVote', { count: value.total_votes }))}
        </MediumFont>
      </Pressable>
      {field.params.show_vote_list && value.votes.length > 0 ? (
        <Touchable testID="view-vote-link" onPress={showVotes} style={styles.link}>
          <SmallFont style={{ color: solutionTextColor }}>
            {t('field-types.vote.settings.view_votes')}
          </SmallFont>
        </Touchable>
      ) : null}
    </FieldWrapper>
  );
});
