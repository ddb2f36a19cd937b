import { fileURLToPath } from 'node:url';
import { isLocked } from './data/openDatabase.ts';
import { startPlatform } from './startPlatform.ts';

export { startPlatform };

const isCommand = process.argv[1] === fileURLToPath(import.meta.url);
if (isCommand) await runCommand();

async function runCommand() {
  const port = Number(process.env.PORT || 8080);
  const dataFile = process.env.DATA_FILE || fileURLToPath(new URL('../.data/platform.db', import.meta.url));
  const say = (text: string) => process.stdout.write(`${text}\n`);
  try {
    const platform = await startPlatform({
      port,
      dataFile,
      seedRecords: Number(process.env.SEED_RECORDS || 0),
      pageServerUrl: process.env.PAGE_SERVER,
      testControls: process.env.TEST_CONTROLS === '1',
      onMail: ({ to, subject, text }) => say(`Mail to ${to}: ${subject}: ${text}`),
    });
    say(`\nKavroPlenx is ready: ${platform.url}`);
    say('Sign in as demo@kavroplenx.test with the password Demo-1234. Ctrl-C ends it.\n');
    let isEnding = false;
    const end = async () => {
      if (isEnding) return;
      isEnding = true;
      await platform.close();
      process.exit(0);
    };
    process.on('SIGINT', end);
    process.on('SIGTERM', end);
  } catch (error) {
    if (isLocked(error)) {
      console.error(
        `The app is running already, with the data in ${dataFile}. Use that one, end it first, or start another ` +
          'with data of its own: DATA_FILE=.data/second.db PORT=8090 npm start',
      );
      process.exit(1);
    }
    const { code, port: taken = port } = error as { code?: string; port?: number };
    if (code !== 'EADDRINUSE') throw error;
    console.error(
      `The app needs the ports ${port} and ${port + 1}, but ${taken} is in use. ` +
        'End what runs there, or choose another port: PORT=8090 npm start',
    );
    process.exit(1);
  }
}
