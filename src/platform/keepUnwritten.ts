import { ErrorReportingService } from './ErrorReportingService';

interface Place<Content> {
  read(): Promise<Content>;
  write(content: Content): Promise<void>;
}

/**
 * Keeps what a full device refuses to write until the app is closed. The member must be able to work in the meantime: who is
 * signed in and which workspace is open, for example, are read from there.
 */
export function keepUnwritten<Content>(place: Place<Content>): Place<Content> {
  let unwritten: { content: Content } | undefined;
  return {
    read: () => (unwritten ? Promise.resolve(unwritten.content) : place.read()),
    async write(content) {
      const latest = { content };
      unwritten = latest;
      try {
        await place.write(content);
        if (unwritten === latest) unwritten = undefined;
      } catch (error) {
        void ErrorReportingService.captureException(error);
      }
    },
  };
}
