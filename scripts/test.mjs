// `npm test`: every check of the project, in the order in which a fault is quickest to see. The last line sums up.
// Browsers other than Chromium may be missing; with `-- --every-browser` they may not.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { browserNames, findBrowser, needBrowser } from './lib/browsers.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, root, run, say, tool } from './lib/steps.mjs';

const results = `${root}.cache/test`;
const sum = { passed: 0, failed: 0 };
const report = [];

await ensurePackages();
for (const name of process.argv.includes('--every-browser') ? browserNames : ['Chromium']) needBrowser(name);
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });
await makeArt();

await check('Format and lint', tool('biome'), ['check', '--max-diagnostics=50']);
await check('Types', tool('tsc'), []);
await tests('Tests in Node', 'vitest.config.ts');
if (await check('Production build', tool('vite'), ['build', '--logLevel', 'warn'])) {
  await tests('Tests in the browser', 'vitest.browser.config.ts');
  const absent = browserNames.filter((name) => !findBrowser(name));
  if (absent.length) report.push(`  Left out, as not installed: ${absent.join(' and ')}`);
} else {
  note('Tests in the browser', 0, 1, 'not run: there is no build');
}

console.log(`\n${report.join('\n')}\n`);
console.log(`${sum.passed} passed, ${sum.failed} failed`);
process.exitCode = sum.failed ? 1 : 0;

/** A check that counts as one. */
async function check(title, program, args) {
  say(title);
  const ok = await run(program, args);
  note(title, ok ? 1 : 0, ok ? 0 : 1);
  return ok;
}

async function tests(title, config) {
  say(title);
  const file = `${results}/${config}.json`;
  const ok = await run(tool('vitest'), [
    'run',
    '--config',
    config,
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${file}`,
  ]);
  const { passed, failed } = count(file);
  // Whatever else went wrong, such as a test run that crashed, is a failure too.
  note(title, passed, failed || (ok ? 0 : 1));
}

function count(file) {
  try {
    const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(file, 'utf8'));
    const broken = testResults.filter((each) => each.status === 'failed' && !each.assertionResults.length);
    return { passed: numPassedTests, failed: numFailedTests + broken.length };
  } catch {
    return { passed: 0, failed: 0 };
  }
}

function note(title, passed, failed, why = '') {
  sum.passed += passed;
  sum.failed += failed;
  report.push(`${failed ? '✗' : '✓'} ${title}: ${passed} passed, ${failed} failed${why && ` (${why})`}`);
}
