// An oxlint plugin. Its first rule, `layers`, defines which code may import which. A "room" is a folder such as a feature; a "door" is a
// file through which other rooms may import it. The tables below describe the whole architecture; keep them short.
import { readdirSync } from 'node:fs';
import path from 'node:path';

const root = path.resolve(import.meta.dirname, '..');

/** workspace → the workspaces, or single entry points of workspaces, that it may import */
const small = ['platform', 'app-config'];
const workspaces = {
  platform: [],
  'app-config': ['platform'],
  storage: small,
  analytics: small,
  theme: small,
  pralix: [...small, 'theme'],
  database: small,
  translations: [],
  // The server's pages and reports use the app's texts, and its journal uses the app's types of entries.
  server: ['translations', 'database/kinds'],
  questionnaire: [...small, 'theme', 'storage', 'analytics', 'pralix', 'database', 'translations', 'core'],
  core: [...small, 'theme', 'storage', 'analytics', 'pralix', 'database', 'translations', 'questionnaire'],
  app: [...small, 'theme', 'database', 'translations', 'core'],
};

/** The rooms of `core` that may not import features, each with the rooms that it may import. */
const ground = {
  Api: [],
  Images: [],
  Routes: [],
  UI: ['Language'],
  // Only needed by the screens of this room.
  Language: ['Markdown', 'UI'],
  Markdown: ['UI'],
  Charts: ['Language', 'UI'],
  Effects: ['Api'],
};
/**
 * Rooms whose folders can be imported one by one, so that nothing is loaded before it is shown. In `Images`, this even applies to single
 * files.
 */
const inFolders = { Charts: /^\w+$/, Images: /./, UI: /^\w+$/ };
/**
 * The doors of a room. Everything that its `index` exports is loaded at the start. `screens` and `components` are separate, because
 * navigators and other features load them when they are first shown.
 */
const doors = ['index', 'screens', 'screens/index', 'components', 'components/index'];
/** The rooms that bring the features together. No other room may import them. */
const tops = ['Store', 'Navigator'];
/** Files of the server that all of its features may import directly. */
const serverGround = /^(content|http|state)\/|^accounts\/accountTypes$/;

const slashes = (file) => path.relative(root, file).replaceAll('\\', '/');

function workspaceOf(file) {
  if (file.startsWith('app/translations/')) {
    return 'translations';
  }
  const [top, name] = file.split('/');
  return { packages: name, app: 'app', server: 'server' }[top];
}

/** 'packages/core/src/Features/HealthProgram/model/week' → ['Features/HealthProgram', 'model/week'] */
function roomOf(file) {
  const [, room, inner] = /^packages\/core\/src\/((?:Features\/)?[^/]+)(?:\/(.+))?$/.exec(file) ?? [];
  return [room, inner];
}

/** In the server, every folder is a room, and its index is the only door. */
function serverComplaint(file, target) {
  const [from, to] = [file, target].map((one) => one.replace('server/src/', ''));
  const [room, inner] = to.split('/');
  const isOpen = !inner || inner === 'index' || from.startsWith(`${room}/`) || serverGround.test(to);
  return isOpen ? undefined : 'Use another room of the server only through its index.';
}

function complaint(file, source) {
  const own = workspaceOf(file);
  if (!(own in workspaces)) {
    return undefined;
  }
  const other = /^@kelvo\/([^/]+)/.exec(source)?.[1];
  if (other && other !== own) {
    const isOpen = workspaces[own].includes(other) || workspaces[own].some((door) => source === `@kelvo/${door}`);
    return isOpen ? undefined : `${own} may not use ${other}.`;
  }
  if (!other && !source.startsWith('.')) {
    return undefined;
  }
  const target = other
    ? `packages/${own}/src/${source.split('/').slice(2).join('/')}`
    : slashes(path.resolve(root, path.dirname(file), source));
  if (workspaceOf(target) !== own) {
    return 'Import another workspace by its name (@kelvo/…), not by its path.';
  }
  if (own === 'server') {
    return serverComplaint(file, target);
  }
  if (own !== 'core') {
    return undefined;
  }
  const [from] = roomOf(file);
  const [to, inner] = roomOf(target);
  if (!from || !to || from === to) {
    return undefined;
  }
  if (inner && !doors.includes(inner) && !inFolders[to]?.test(inner)) {
    return 'Use another room only through its index, its screens or its components.';
  }
  if (from in ground && !ground[from].includes(to)) {
    return `${from} may not use ${to}.`;
  }
  return tops.includes(to) && !tops.includes(from) ? `No feature asks ${to}: it comes last.` : undefined;
}

const layers = {
  create(context) {
    const file = slashes(context.filename);
    const isTest = /\.test\.tsx?$|\/testing\//.test(file);
    const check = (node) => {
      const message = typeof node.source?.value === 'string' && !isTest && complaint(file, node.source.value);
      if (message) {
        context.report({ node: node.source, message });
      }
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check, ImportExpression: check };
  },
};

const withActions = 'packages/core/src/Effects/';

/** Reports actions that are written as text. Code that compares such a text would silently stop working after the action is renamed. */
const actions = {
  create(context) {
    const isHome = slashes(context.filename).startsWith(withActions);
    return {
      Literal(node) {
        if (!isHome && /^\[[\w ]+\] [A-Z_]+$/.test(node.value)) {
          context.report({ node, message: `Import the action. Where that would make a circle, define it in ${withActions}.` });
        }
      },
    };
  },
};

const moduleName = (file) => file.replace(/\.([cm]?[jt]s|[jt]sx)$/, '');

/**
 * Reports files whose names differ only in upper and lower case. Most Macs and Windows ignore case: there, `./Text` resolves to `text.ts`
 * instead of `Text.tsx`. On Linux, this would never be noticed.
 */
const names = {
  create(context) {
    return {
      Program(node) {
        const own = moduleName(path.basename(context.filename));
        const twin = readdirSync(path.dirname(context.filename)).find((other) => {
          const name = moduleName(other);
          return name !== own && name.toLowerCase() === own.toLowerCase();
        });
        if (twin) {
          context.report({ node, message: `Where the disk ignores case, an import can't tell this file from ${twin}. Rename one.` });
        }
      },
    };
  },
};

export default { meta: { name: 'kelvo' }, rules: { layers, actions, names } };
