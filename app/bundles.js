// Expo puts what two lazily loaded bundles share into one that loads before the start. Here, what the start doesn't need moves on
// into the bundles that use it. A module that arrives twice still runs once: the runtime keeps the first.
const assert = require('node:assert');

const filenames = require('@expo/metro-config/build/serializer/computeChunkFilenames');

/** The first bundle that the entry fetches. */
const FIRST = /\/core\/src\/Navigator\/index\.ts$/;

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

/** What is fetched later, but ended up among the shared modules because others import it, gets a bundle of its own. */
function addBundles(chunks, moving, like, chunksByPath) {
  for (const module of [...chunks].flatMap(({ deps }) => [...deps])) {
    for (const dependency of module.dependencies.values()) {
      const target = like.graph.dependencies.get(dependency.absolutePath);
      if (isLater(dependency) && moving.has(target) && !chunksByPath.get(target.path).isAsync) {
        const chunk = new like.constructor(target.path, new Set([target]), like.graph, like.options, true);
        chunk.requiredChunks = like.requiredChunks;
        chunks.add(chunk);
        chunksByPath.set(target.path, chunk);
      }
    }
  }
}

function moveOn(chunks, chunksByPath) {
  const open = [...chunks].filter((chunk) => !chunk.sealed);
  const shared = open.find(({ name }) => name === '/__common.js');
  const entry = open.find(({ isEntry }) => isEntry);
  const first = open.find(({ entries }) => [...entries].some((module) => FIRST.test(module.path)));
  assert(shared && entry && first, 'The bundles are not those that app/bundles.js knows: the start would load what it does not need.');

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
