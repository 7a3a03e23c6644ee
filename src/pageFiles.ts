import type { Component } from 'vue'

type PageModule = { default: Component }

/**
 * How to fetch each page, by its file. Page files begin with a small letter; what begins with a capital belongs to a
 * page. The list is long, and the first screen comes without it.
 */
export const files = import.meta.glob<PageModule>('./{pages,pageMine,pagePro,pagepublic,pageAdmin}/**/[a-z]*.vue')
