import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';

/** The ids of the account's favourite recipes, the newest first. */
export const favouritesOf = (context: ServerContext, account: Account) => context.personal<number[]>(account, 'favouriteRecipes', () => []);

export function setFavourite(context: ServerContext, account: Account, id: number, isFavourite: boolean): void {
  const favourites = favouritesOf(context, account);
  const others = favourites.filter((one) => one !== id);
  favourites.splice(0, favourites.length, ...(isFavourite ? [id] : []), ...others);
}
