// Expo puts what two lazily loaded bundles share into one that loads before the start. Here each module moves to where it is needed:
// what the start doesn't use, into the bundles that do; and what they share with Home, into the frame that is there before them.
// A module that arrives twice still runs once: the runtime keeps the first.
const assert = require('node:assert');
const { gzipSync } = require('node:zlib');

const filenames = require('@expo/metro-config/build/serializer/computeChunkFilenames');

/** The first bundle that the entry fetches. */
const FIRST = /\/core\/src\/Navigator\/index\.ts$/;
/** The frame around the pages of those who are signed in, and the page that it mostly opens with. */
const FRAME = /\/core\/src\/Navigator\/stacks\/index\.ts$/;
const HOME = /\/core\/src\/Dashboard\/screens\/index\.ts$/;
/** Compressed, in kB. Who needs more mostly imports through a door that opens too much, or something that could come with a screen. */
const MOST_AT_START = 540;

const isLater = (dependency) => Boolean(dependency.data.data.asyncType);

/** The modules, and all that they import, however deep. */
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

/** The paths of what a bundle may fetch later. */
const fetchedBy = ({ deps }) =>
  [...deps].flatMap((module) => [...module.dependencies.values()].filter(isLater).map(({ absolutePath }) => absolutePath));

/** What is fetched later, but ended up among the shared modules because others import it, gets a bundle of its own. */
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

/** Home comes right after its frame: what it shares with other pages may as well come with that, and not again with each of them. */
function fillFrame(chunks, frame, home) {
  for (const module of home.deps) {
    if ([...chunks].some((chunk) => chunk !== home && chunk.deps.has(module))) {
      frame.deps.add(module);
    }
  }
}

/** A bundle need not bring what is there already, whichever way has led to it. */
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
  // A worker is a world of its own.
  for (const [chunk, modules] of [...known].filter(([{ sealed }]) => !sealed)) {
    for (const module of modules) {
      chunk.deps.delete(module);
    }
  }
}

/** A package, a room or a folder. */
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
  // The build lets the page fetch it beforehand.
  first.name = '/__first.js';
  // The build looks for this name, to know that all this has happened.
  shared.name = '/__start.js';
}

/** Inlined imports may find the CommonJS form of a package that others have as ES modules: two copies, each with a state of its own. */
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
