import { ErrorReportingService } from '../ErrorReportingService';
import type { DocumentFile } from './documentFile';

/**
 * Keeps what a full device refuses to write until the app is closed. The member must be able to work in the meantime: who is
 * signed in, for example, is read from there.
 */
export function keepUnwritten(file: DocumentFile): DocumentFile {
  let unwritten: string | undefined;
  return {
    read: async () => unwritten ?? file.read(),
    async write(content) {
      try {
        await file.write(content);
        unwritten = undefined;
      } catch (error) {
        unwritten = content;
        void ErrorReportingService.captureException(error);
      }
    },
  };
}
