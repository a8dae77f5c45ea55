// `npm test`: runs all checks of the project, the fastest ones first. The last line is the result. Tests in Firefox and
// WebKit are skipped if the browser is missing. With `-- --every-browser`, all three are required.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { browserNames, findBrowser, requireBrowser } from './lib/browsers.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, root, run, say, tool } from './lib/steps.mjs';

const results = `${root}.cache/test`;
const sum = { passed: 0, failed: 0 };
const report = [];

await ensurePackages();
for (const name of process.argv.includes('--every-browser') ? browserNames : ['Chromium'])
  requireBrowser(name);
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });
await makeArt();

await check('Format and lint', tool('biome'), ['check', '--max-diagnostics=50']);
await check('Types', tool('tsc'), []);
await tests('Tests in Node', 'vitest.config.ts');
if (await check('Production build', tool('vite'), ['build', '--logLevel', 'warn'])) {
  await tests('Tests in the browser', 'vitest.browser.config.ts');
  const missing = browserNames.filter((name) => !findBrowser(name));
  if (missing.length) report.push(`  Skipped, because not installed: ${missing.join(' and ')}`);
} else {
  addResult('Tests in the browser', 0, 1, 'not run, because the build failed');
}

console.log(`\n${report.join('\n')}\n`);
console.log(`${sum.passed} passed, ${sum.failed} failed`);
process.exitCode = sum.failed ? 1 : 0;

/** Runs a program, which counts as one test. */
async function check(title, program, args) {
  say(title);
  const ok = await run(program, args);
  addResult(title, ok ? 1 : 0, ok ? 0 : 1);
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
  // A run that fails without a failed test, such as a crash, counts as one failure.
  addResult(title, passed, failed || (ok ? 0 : 1));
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

function addResult(title, passed, failed, why = '') {
  sum.passed += passed;
  sum.failed += failed;
  report.push(`${failed ? '✗' : '✓'} ${title}: ${passed} passed, ${failed} failed${why && ` (${why})`}`);
}
