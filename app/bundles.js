// Expo puts every module that two lazy bundles share into a bundle that loads at the start. This file moves such a module into each lazy
// bundle that uses it or, if Home uses it too, into the frame bundle, which is loaded before them. The runtime runs only the first copy.
const assert = require('node:assert');
const { gzipSync } = require('node:zlib');

const filenames = require('@expo/metro-config/build/serializer/computeChunkFilenames');

/** The first bundle that the entry fetches. */
const FIRST = /\/core\/src\/Navigator\/index\.ts$/;
/** The frame around the pages of signed-in users, and Home, the page that is usually shown first. */
const FRAME = /\/core\/src\/Navigator\/stacks\/index\.ts$/;
const HOME = /\/core\/src\/Dashboard\/screens\/index\.ts$/;
/**
 * The limit for the scripts of the start: compressed size in kB. If they exceed it, look for an imported index.ts that loads too much, or
 * for code that could be loaded together with a screen.
 */
const MOST_AT_START = 540;

const isLater = (dependency) => Boolean(dependency.data.data.asyncType);

/** The modules and everything that they import, directly or indirectly, except what is loaded lazily. */
function withImports(modules, graph) {
  const found = new Set(modules);
  for (const module of found) {
    for (const dependency of module.dependencies.values()) {
      const next = !isLater(dependency) && graph.dependencies.get(dependency.absolutePath);
      if (next) {
        found.add(next);
      }
    }
  }
  return found;
}

/** The paths of the modules that a bundle loads lazily. */
const fetchedBy = ({ deps }) =>
  [...deps].flatMap((module) => [...module.dependencies.values()].filter(isLater).map(({ absolutePath }) => absolutePath));

/** Adds a bundle for each module that is loaded lazily, but is part of the common bundle because other modules import it, too. */
function addBundles(chunks, moving, like, chunksByPath) {
  for (const path of [...chunks].flatMap(fetchedBy)) {
    const module = like.graph.dependencies.get(path);
    if (moving.has(module) && !chunksByPath.get(path).isAsync) {
      const chunk = new like.constructor(path, new Set([module]), like.graph, like.options, true);
      chunk.requiredChunks = like.requiredChunks;
      chunks.add(chunk);
      chunksByPath.set(path, chunk);
    }
  }
}

/**
 * Adds the modules that Home shares with other bundles to the frame. Home is loaded right after the frame anyway, and the other bundles
 * needn't load these modules again.
 */
function fillFrame(chunks, frame, home) {
  for (const module of home.deps) {
    if ([...chunks].some((chunk) => chunk !== home && chunk.deps.has(module))) {
      frame.deps.add(module);
    }
  }
}

/** Removes a module from a bundle if every way to that bundle has already loaded the module. */
function dropKnown(chunks, chunksByPath) {
  const starts = [...chunks].filter(({ isAsync }) => !isAsync);
  const known = new Map(starts.map((chunk) => [chunk, new Set()]));
  const ways = starts.flatMap((chunk) => fetchedBy(chunk).map((path) => [chunk, path]));
  for (const [from, path] of ways) {
    const chunk = chunksByPath.get(path);
    const before = known.get(chunk);
    const there = new Set([...known.get(from), ...from.deps].filter((module) => !before || before.has(module)));
    if (!before || there.size < before.size) {
      known.set(chunk, there);
      ways.push(...fetchedBy(chunk).map((next) => [chunk, next]));
    }
  }
  // Skips workers, which can't use the modules of the page.
  for (const [chunk, modules] of [...known].filter(([{ sealed }]) => !sealed)) {
    for (const module of modules) {
      chunk.deps.delete(module);
    }
  }
}

/** The package, feature or folder that a module belongs to. */
const roomOf = ({ path }) => /.*\/node_modules\/(?:@[^/]+\/)?[^/]+|.*\/src\/(?:Features\/)?[^/]+|.*(?=\/)/.exec(path)?.[0] ?? path;

function checkStart(modules) {
  const sizeOf = (some) => Math.round(gzipSync(some.flatMap(({ output }) => output.map(({ data }) => data.code)).join('')).length / 1024);
  const size = sizeOf(modules);
  if (size > MOST_AT_START) {
    const rooms = [...new Set(modules.map(roomOf))].map((room) => [sizeOf(modules.filter((module) => roomOf(module) === room)), room]);
    const largest = rooms.sort(([one], [other]) => other - one).slice(0, 30);
    throw new Error(
      `${size} kB of script before the launch screen, at most ${MOST_AT_START} are allowed:\n${largest.map((room) => room.join(' kB ')).join('\n')}`,
    );
  }
}

function moveOn(chunks, chunksByPath) {
  const open = [...chunks].filter((chunk) => !chunk.sealed);
  const bundleOf = (path) => open.find(({ entries }) => [...entries].some((module) => path.test(module.path)));
  const shared = open.find(({ name }) => name === '/__common.js');
  const entry = open.find(({ isEntry }) => isEntry);
  const [first, frame, home] = [FIRST, FRAME, HOME].map(bundleOf);
  assert(
    shared && entry && first && frame && home,
    'The bundles are not those that app/bundles.js knows: the start would load what it does not need.',
  );

  const needed = withImports([...entry.deps, ...first.deps], shared.graph);
  const moving = new Set([...shared.deps].filter((module) => !needed.has(module)));
  addBundles(chunks, moving, first, chunksByPath);
  for (const chunk of [...chunks].filter(({ isAsync, sealed }) => isAsync && !sealed)) {
    for (const module of withImports([...chunk.entries, ...chunk.deps], chunk.graph)) {
      if (moving.has(module)) {
        chunk.deps.add(module);
      }
    }
  }
  for (const module of moving) {
    shared.deps.delete(module);
  }
  fillFrame(chunks, frame, home);
  dropKnown(chunks, chunksByPath);
  checkStart([...entry.deps, ...shared.deps, ...first.deps]);
  // scripts/build.mjs finds the first bundle by this name and preloads it.
  first.name = '/__first.js';
  // scripts/build.mjs checks for this name, to make sure that this file has been applied.
  shared.name = '/__start.js';
}

/**
 * Fails if a package is bundled twice: an inlined import may resolve to its CommonJS version, while other imports resolve to its ES
 * modules. The two copies would not share their state.
 */
function checkCopies(chunks) {
  const found = new Map();
  for (const module of [...chunks].flatMap(({ deps }) => [...deps])) {
    for (const { absolutePath, data } of module.dependencies.values()) {
      const [name] = /^(?:@[^/]+\/)?[^./][^/]*/.exec(data.name) ?? [];
      if (name && absolutePath) {
        const request = `${data.name} in ${absolutePath.slice(0, absolutePath.lastIndexOf(`/node_modules/${name}/`))}`;
        const known = found.get(request) ?? absolutePath;
        assert(known === absolutePath, `${data.name} comes twice: name ${name} in nonInlinedRequires (app/metro.config.js).`);
        found.set(request, known);
      }
    }
  }
}

const nameChunks = filenames.precomputeChunkFilenames;
filenames.precomputeChunkFilenames = (options) => {
  // Not for the development server, which makes no bundles.
  if (options.recomputeChunkNames) {
    checkCopies(options.chunks);
    moveOn(options.chunks, options.chunksByPath);
  }
  return nameChunks(options);
};
