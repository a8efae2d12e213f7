import { zjlHomePage } from './zjlHomePage'

/** Board of a long-term-care store manager: the general manager's endpoints. */
export const dzHomePage = {
  getBottomData: zjlHomePage.getBottomData,
  getTopData: zjlHomePage.getTopData,
}
