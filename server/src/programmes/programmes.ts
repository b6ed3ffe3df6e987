import { type Account } from '../accounts/accountTypes';
import { type Article, articleByName } from '../articles';
import { type ModuleName, modules, type PhaseName, phases } from './tables/phases';
import { weeks } from './tables/weeks';

export type Disease = keyof typeof weeks;

export interface Phase {
  id: number;
  name: PhaseName;
  module: ModuleName;
  articles: readonly Article[];
}

export interface Programme {
  id: number;
  disease: Disease;
  /** First the preparation, then the twelve weeks. */
  weeks: readonly (readonly Phase[])[];
}

/** Throws when there is no such article: then one of the tables contains a wrong name. */
export function articleNamed(name: string): Article {
  const article = articleByName(name);
  if (!article) {
    throw new Error(`There is no article "${name}".`);
  }
  return article;
}

/** The app's configuration contains the same ids, of each programme and of the first phase of its preparation. */
const known: Readonly<Record<Disease, { id: number; firstPhase: number }>> = {
  IBS: { id: 5, firstPhase: 63 },
  IBD: { id: 6, firstPhase: 226 },
  HB: { id: 7, firstPhase: 225 },
};

function programmeFor(disease: Disease): Programme {
  const { id, firstPhase } = known[disease];
  return {
    id,
    disease,
    weeks: weeks[disease].map((week, number) =>
      Object.entries(week).map(([name, articles], place) => ({
        id: number + place === 0 ? firstPhase : id * 1000 + number * 10 + place,
        name: name as PhaseName,
        module: phases[name as PhaseName].module,
        articles: articles.map(articleNamed),
      })),
    ),
  };
}

export const programmes: readonly Programme[] = (['IBS', 'IBD', 'HB'] as const).map(programmeFor);

const moduleNames = Object.keys(modules) as ModuleName[];
export const moduleId = ({ id }: Programme, module: ModuleName) => id * 100 + moduleNames.indexOf(module) + 1;
export const modulesOf = (parts: readonly Phase[]): ModuleName[] => [...new Set(parts.map(({ module }) => module))];

/** The programme for the user's disease. */
export function programmeOf({ metadata }: Account): Programme {
  const disease = metadata.diseases[0]?.split(':')[0];
  const programme = programmes.find((one) => one.disease === disease) ?? programmes[0];
  if (!programme) {
    throw new Error('There are no programmes.');
  }
  return programme;
}
