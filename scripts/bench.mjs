// Runs the benchmarks in scripts/bench and prints their results. Nothing passes or fails here, because machines differ.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import path from 'node:path';

const folder = path.join(import.meta.dirname, 'bench');
const only = process.argv[2];
for (const file of readdirSync(folder).filter((name) => name.endsWith('.mjs') && (!only || name.includes(only)))) {
  console.log(`\n== ${path.basename(file, '.mjs')}`);
  spawnSync(process.execPath, [path.join(folder, file)], { stdio: 'inherit' });
}
