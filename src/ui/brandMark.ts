/** The brand's letter, faint, in the middle of nothing: stands for pictures that are not there yet. */
export const t_azd: number = require('../../assets/t_azd.png');
