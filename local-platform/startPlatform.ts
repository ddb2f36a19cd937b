import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { PlatformData } from './data/PlatformData.ts';
import { LiveUpdates } from './live/LiveUpdates.ts';
import { Tokens } from './login/Tokens.ts';
import { createPagesRouter } from './pages/pagesRouter.ts';
import { createRouter } from './routes.ts';
import { seed } from './seed/seed.ts';
import { createHttpServer } from './server/HttpServer.ts';
import { isForThisComputer, isFromOwnPage } from './server/ownPages.ts';
import { pageFiles } from './server/pageFiles.ts';
import { pageServer } from './server/pageServer.ts';
import type { Mail, Platform } from './server/Platform.ts';
import { TestControls } from './test-controls/TestControls.ts';

interface PlatformOptions {
  /** 0 uses any free port. */
  port: number;
  /** The port of the pages shown in the app's web views; by default the next one. */
  pagesPort?: number;
  /** The database file; by default the data is kept in memory. */
  dataFile?: string;
  /** The folder of the built web page. */
  pageFolder?: string;
  /** Proxies the web page from this development server instead. */
  pageServerUrl?: string;
  /** Adds an application with this many records to the first solution. */
  seedRecords?: number;
  /** Enables `/__test__/`, through which tests trigger failures and changes. */
  testControls?: boolean;
  onMail?: (mail: Mail) => void;
}

export interface RunningPlatform {
  url: string;
  pagesUrl: string;
  close: () => Promise<void>;
}

/** Starts the local replacement for the hosted platform. */
export async function startPlatform(options: PlatformOptions): Promise<RunningPlatform> {
  const { port, dataFile, seedRecords = 0, testControls = false, onMail } = options;
  const pageFolder = options.pageFolder ?? fileURLToPath(new URL('../dist', import.meta.url));
  const developed = options.pageServerUrl ? pageServer(options.pageServerUrl) : undefined;
  const data = new PlatformData(dataFile);
  const tokens = new Tokens(data.tokenSecret);
  const live = new LiveUpdates(data, tokens);
  const mails: Mail[] = [];
  let pagesUrl = '';
  const platform: Platform = {
    data,
    live,
    tokens,
    pagesOrigin: () => pagesUrl,
    sendMail(mail) {
      mails.push(mail);
      onMail?.(mail);
    },
  };
  seed(data, seedRecords);

  const controls = testControls
    ? new TestControls(platform, mails, () => seed(data, seedRecords))
    : undefined;
  const server = createHttpServer({
    platform,
    router: createRouter(),
    intercept: controls?.intercept,
    fallback: developed?.answer ?? pageFiles(pageFolder),
  });
  server.on('upgrade', (request, socket, head) => {
    // Without a listener, an error of the connection would crash the process until another handler is attached.
    socket.on('error', () => socket.destroy());
    const address = URL.parse(request.url ?? '/', 'http://localhost');
    const isLive = address?.pathname === '/socket';
    if (!isForThisComputer(request) || !isFromOwnPage(request)) socket.destroy();
    else if (!isLive && address && developed) developed.upgrade(request, socket, head);
    else if (!isLive) socket.destroy();
    else if (controls?.isOffline) socket.destroy();
    else live.accept(request, socket, head);
  });
  const pages = createHttpServer({ platform, router: createPagesRouter(), fallback: pageFiles(pageFolder) });

  try {
    await listenSideBySide(server, pages, port, options.pagesPort);
  } catch (error) {
    server.close();
    data.close();
    throw error;
  }
  pagesUrl = addressOf(pages);
  return {
    url: addressOf(server),
    pagesUrl,
    async close() {
      live.close();
      await Promise.all([server, pages].map(shut));
      data.close();
    },
  };
}

type Server = ReturnType<typeof createHttpServer>;

/** The app expects its embedded pages on the next port, so find two adjacent free ports. */
async function listenSideBySide(server: Server, pages: Server, port: number, pagesPort?: number) {
  for (let attempt = 1; ; attempt++) {
    await listen(server, port);
    const { port: taken } = server.address() as AddressInfo;
    try {
      await listen(pages, pagesPort ?? taken + 1);
      return;
    } catch (error) {
      if (port !== 0 || attempt === 10) throw error;
      await shut(server);
    }
  }
}

function listen(server: Server, port: number) {
  return new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      server.off('error', reject);
      resolve();
    });
  });
}

function shut(server: Server) {
  return new Promise<void>((resolve) => {
    server.close(() => resolve());
    server.closeAllConnections();
  });
}

function addressOf(server: Server) {
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}
