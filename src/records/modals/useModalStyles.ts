import { makeStyles } from '@/ui/theme/makeStyles';

/** The styles that the edit modals share. */
export const useModalStyles = makeStyles(() => ({
  body: { padding: 16, paddingBottom: 20 },
  list: { flex: 1 },
  listContent: { padding: 16, paddingBottom: 32 },
  search: { paddingVertical: 10, paddingHorizontal: 16 },
}));
