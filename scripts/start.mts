/** Starts the development server and the browser preview, and prints the one address to open. */
import {spawn, type ChildProcess} from 'node:child_process';

const PREVIEW = 'http://localhost:8081';

const children: ChildProcess[] = [];
const stop = (code: number) => {
  for (const {pid} of children) {
    try {
      // The whole group: each of them starts further processes.
      process.kill(-pid!);
    } catch {
      // It has ended by itself.
    }
  }
  process.exit(code);
};
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const run = (name: string, args: string[]) => {
  const child = spawn('npx', args, {
    detached: true,
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {...process.env, BROWSER: 'none', EXPO_NO_TELEMETRY: '1'},
  });
  children.push(child);
  let early = '';
  let ready = false;
  child.stdout!.on('data', text => {
    if (ready) process.stdout.write(text);
    else early += text;
  });
  child.on('exit', code => {
    console.error(`${early}\nThe ${name} ended${ready ? '' : ' before it was ready'}.`);
    stop(code || 1);
  });
  return () => {
    ready = true;
  };
};

const answers = async (url: string) => {
  try {
    return (await fetch(url)).ok;
  } catch {
    return false;
  }
};

const serverReady = run('development server', ['tsx', 'watch', 'server/index.ts']);
const previewReady = run('browser preview', ['expo', 'start', '--offline', '--port', '8081']);

console.log('Starting…');
while (!(await answers(PREVIEW))) await new Promise(resolve => setTimeout(resolve, 300));

// Bundled now, so that the first visit opens at once.
const page = await (await fetch(PREVIEW)).text();
const script = /<script src="([^"]+)"/.exec(page)?.[1];
if (script) await fetch(PREVIEW + script.replaceAll('&amp;', '&')).then(answer => answer.arrayBuffer());

serverReady();
previewReady();
console.log(`\n  Quorvin is running. Open ${PREVIEW}\n`);
