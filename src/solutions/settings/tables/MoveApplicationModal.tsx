/*
 * Lets the member pick a target solution and starts the move of the edited table. Candidates come
 * from `useTargetSolutions`, are narrowed by the delayed search text, and are then split into
 * solutions with room and full ones, which are listed last and disabled. Only the id of the choice
 * is kept as state; the solution itself is derived from the candidates on each render and feeds
 * the preview, the check marks and the done button. Cancelling returns to the edit sheet, which
 * stays visible under this one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { createMatcher } from '@/utils/search';
import { MAX_APPLICATIONS_LIST_SIZE } from '../../strip/useAddApplication';
import { SolutionListItem } from './SolutionListItem';
import { SolutionView } from './SolutionView';
import { useMoveApplication } from './useMoveApplication';
import { useTargetSolutions } from './useTargetSolutions';

/**
 * Passed to `useDebounce`, so the rows are filtered by a delayed copy of the text while the input
 * shows each keystroke at once.
 */
const SEARCH_DELAY = 500;
/** With no more solutions than this, the search is hidden. */
const MOST_WITHOUT_SEARCH = 5;

const useStyles = makeStyles(({ colors, text }) => ({
  list: { flex: 1 },
  header: { padding: 16, gap: 8 },
  caption: { textTransform: 'uppercase', color: colors.texts.gray },
  hint: { fontWeight: text.extraSmall.weight, color: colors.texts.gray },
  fullHint: { padding: 16, fontWeight: text.extraSmall.weight, color: colors.texts.gray },
}));

/** Selects the solution to which the table is moved. */
export const MoveApplicationModal = observer(function MoveApplicationModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { applicationListStore, solutionCurrentModalStore } = useStores();
  const { adaptiveSolutionColor } = useCurrentSolution();
  // The search field depends on this unfiltered count. With 6 candidates it is shown and stays
  // there even when the query leaves a single row; with 5 it is absent.
  const candidates = useTargetSolutions();
  const [query, setQuery] = useState('');
  const matches = createMatcher(useDebounce(query, SEARCH_DELAY), 'startsWith');
  const [chosen, setChosen] = useState<string>();
  // Searched in `candidates`, not in `shown`: a choice that the search hides remains selected and
  // can still be confirmed. If the solution leaves the candidates, this becomes undefined and the
  // done button is disabled.
  const selected = candidates.find(({ id }) => id === chosen);
  // The first argument is true while nothing is chosen, so an empty choice does not count as a
  // deleted one. The callback drops the stale id.
  useDeletedNotice(!chosen || selected !== undefined, selected?.name ?? '', () => setChosen(undefined));
  const move = useMoveApplication();

  const shown = candidates.filter(({ name }) => matches(name));
  // Counts the tables that name this solution as theirs. Reaching the maximum already counts as
  // full, since the move would add one more.
  const isFull = ({ id }: SolutionModel) =>
    applicationListStore.getApplicationArray.filter((application) => application.solution === id).length >=
    MAX_APPLICATIONS_LIST_SIZE;
  // Both groups are taken from `shown`, so the search applies to full solutions too, and each
  // match lands in exactly one group.
  const full = shown.filter(isFull);
  const open = shown.filter((solution) => !isFull(solution));
  const cancel = () => solutionCurrentModalStore.setCurrentModal(Modal.editApplication);
  // Shared by both groups, which differ only in `disabled`.
  const row = (solution: SolutionModel, disabled: boolean) => (
    <SolutionListItem
      key={solution.id}
      solution={solution}
      disabled={disabled}
      selectedSolutionID={selected?.id}
      onSelectedSolution={({ id }) => setChosen(id)}
      checkMarkColor={adaptiveSolutionColor}
    />
  );

  return (
    <FormSheetModal testID="move-application-modal" isVisible closeOnSwipe={false} onClose={cancel}>
      <ModalHeader
        hasTopBar
        title={t('solutions.edit.move')}
        onCancel={cancel}
        rightComponent="done"
        isActiveRightComponent={selected !== undefined}
        rightComponentAction={() => selected && void move(selected.id)}
      />
      <ThinDivider />
      <SolutionView selectedSolution={selected} />
      <ThinDivider style={{ marginTop: 16 }} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        <View style={styles.header}>
          <SmallFont style={styles.caption}>{t('solutions.edit.select-solution')}</SmallFont>
          <SmallFont style={styles.hint}>{t('solutions.edit.selection-description-solutions')}</SmallFont>
          {candidates.length > MOST_WITHOUT_SEARCH ? (
            <SearchInput value={query} onInputChange={setQuery} placeholder={t('search.placeholder')} />
          ) : null}
        </View>
        {shown.length === 0 ? <NoSearchResults /> : null}
        <GrowingRows>{open.map((solution) => row(solution, false))}</GrowingRows>
        {full.length > 0 ? (
          <>
            {open.length > 0 ? <ThinDivider style={{ marginTop: 12 }} /> : null}
            <SmallFont style={styles.fullHint}>{t('solutions.edit.solutions-with-limit')}</SmallFont>
            <GrowingRows>{full.map((solution) => row(solution, true))}</GrowingRows>
          </>
        ) : null}
      </ScrollView>
    </FormSheetModal>
  );
});
