import { isAnswerLost } from '@/api/recoveries';
import { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';
import { ofWorkspace } from '@/utils/ofWorkspace';
import { DeletedError } from './changeStored';

/** The texts of the notices that are open. */
const openNotices = ofWorkspace(new Set<string>());
/** By its text, when each notice was last shown. */
const shownAt = ofWorkspace(new Map<string, number>());
/** Milliseconds within which all open screens have noticed that something is gone. */
const NOTICING = 10_000;

const textOf = (name: string) =>
  name
    ? i18n.t('solution-edit.no-longer-available', { $name: name })
    : i18n.t('dashboard.widgets.invalid-widget');

/**
 * Tells the member that what they were working on is gone; its name may be unknown. Somebody has deleted or moved it,
 * or made it private, or it was the member, in an attempt whose answer was lost. Several editors of the same thing may
 * be open: the member reads it once.
 */
export function tellDeleted(name: string): void {
  const text = textOf(name);
  shownAt.set(text, Date.now());
  if (openNotices.has(text)) return;
  openNotices.add(text);
  const close = { text: i18n.t('common.ok'), onPress: () => openNotices.delete(text) };
  Alert.alert(i18n.t('common.warning'), text, [close]);
}

/**
 * The same for a screen that notices it by itself: another one may have told it already. After something that the member
 * does, use `tellDeleted`.
 */
export function tellNoticed(name: string): void {
  if (Date.now() - (shownAt.get(textOf(name)) ?? 0) > NOTICING) tellDeleted(name);
}

/** By the id of each table that the member has deleted or moved, the solution that it was in. */
const ownRemovals = ofWorkspace(new Map<string, string>());

/**
 * Sends the request that deletes a table or moves it out of its solution. The member knows then that it is gone from there,
 * also when the answer is lost; what the platform refuses, others may still do.
 */
export async function removeTable<Answer>(
  tableId: string,
  solutionId: string,
  send: () => Promise<Answer>,
): Promise<Answer> {
  ownRemovals.set(tableId, solutionId);
  try {
    return await send();
  } catch (error) {
    if (!isAnswerLost(error)) ownRemovals.delete(tableId);
    throw error;
  }
}

export function isOwnRemoval(tableId: string, solutionId: string): boolean {
  return ownRemovals.get(tableId) === solutionId;
}

/** The same for a failed change. Returns false for other errors. */
export function noticeDeleted(error: unknown): error is DeletedError {
  if (!(error instanceof DeletedError)) return false;
  tellDeleted(error.thingName);
  return true;
}
