/**
 * Whether the link has been followed that the app was opened with. It has a file of its own, as a change to the code runs
 * that of the router anew: each would lead back to the link.
 */
export const launch = { isFollowed: false };
