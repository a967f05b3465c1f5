/** The brand's letter, faint on transparent ground: stands for pictures that are not there yet. */
export const t_azd: number = require('../../assets/t_azd.png');
