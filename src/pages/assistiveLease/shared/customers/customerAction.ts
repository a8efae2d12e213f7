/** What a customer's card leads to. */
export type CustomerAction = 'look' | 'report' | 'cancelReport' | 'revisit' | 'registerVisit' | 'book'
